namespace Halvorn.Engine.Tweening;

/// <summary>A point of a curve, and how steeply the curve comes in and goes out.</summary>
public readonly record struct CurveKey(float Time, float Value, float In = 0, float Out = 0);
