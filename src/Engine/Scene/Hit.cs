using System.Numerics;

namespace Halvorn.Engine.Scene;

/// <summary>What a ray has met, and where in the world.</summary>
public readonly record struct Hit(SceneObject Object, Vector3 Point, float Distance);
