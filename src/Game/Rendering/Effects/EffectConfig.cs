using System.Numerics;
using Halvorn.Engine.Modelling;

namespace Halvorn.Fennic.Rendering.Effects;

/// <summary>What sets one of several effects of a popup apart.</summary>
/// <param name="Position">From the middle of the canvas.</param>
public sealed record EffectConfig(Paint? EffectColor = null, Vector2? Position = null);
