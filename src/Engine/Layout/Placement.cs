using System.Numerics;
using Halvorn.Engine.Scene;

namespace Halvorn.Engine.Layout;

/// <summary>What a file says about an object of the scene itself.</summary>
internal sealed class Placement
{
    public Vector3 Position { get; set; }

    /// <summary>Degrees about x, y and z; turned about z first, then x, then y.</summary>
    public Vector3 Rotation { get; set; }

    public Vector3 Scale { get; set; } = Vector3.One;
    public string? Layer { get; set; }
    public string Tag { get; set; } = "";

    public void Apply(SceneObject thing)
    {
        thing.Transform.LocalPosition = Position;
        thing.Transform.LocalAngles = Rotation;
        thing.Transform.LocalScale = Scale;
        thing.Tag = Tag;
        if (Layer is not null) thing.Layer = Layers.Number(Layer);
    }
}
