using System.Numerics;
using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.Rendering.Houses;

/// <summary>Builds the walls around an indoor park. Its object stands at the front left corner of the floor.</summary>
public sealed class House : Component
{
    /// <summary>How many rows of cells lie between the front wall and the land that can be owned. Visitors queue there.</summary>
    public const int Foyer = 8;

    /// <summary>How long a section of a wall is, in cells. It is one thick, and stands outside of the floor.</summary>
    private const int Section = 8;

    /// <summary>Width and depth of the floor, in whole sections.</summary>
    public Vector2 Size { get; set; }

    /// <summary>The section of the front wall that is left open, counted from the left.</summary>
    public int Door { get; set; }

    /// <summary>The model of the low part of a section, which is always there.</summary>
    public string Foot { get; set; } = "";

    /// <summary>The two models that stand on it in turn.</summary>
    public string Wall { get; set; } = "";
    public string OtherWall { get; set; } = "";

    protected override void OnStart()
    {
        Vector3 right = Size.X * Vector3.UnitX, back = Size.Y * Vector3.UnitZ;
        Build(back, 0, Size.X);
        Build(back + right, 90, Size.Y);
        Build(right, 180, Size.X, gap: (int)Size.X / Section - 1 - Door);
        Build(Vector3.Zero, 270, Size.Y);
    }

    /// <param name="start">Its left end, seen from within.</param>
    private void Build(Vector3 start, float turn, float length, int? gap = null)
    {
        var side = Object.Create("side");
        (side.Transform.LocalPosition, side.Transform.Yaw) = (start, turn);
        var upper = side.Create("wall");
        upper.Add<CutawayWall>();
        for (var i = 0; i < length / Section; i++)
        {
            if (i == gap) continue;
            Stand(side, Foot, (i + 0.5f) * Section);
            Stand(upper, i % 2 == 0 ? Wall : OtherWall, (i + 0.5f) * Section, shadow: false);
        }
        // A section pressed together closes the corner.
        Stand(side, Foot, -0.5f).Transform.LocalScale = new Vector3(1f / Section, 1, 1);
    }

    private static SceneObject Stand(SceneObject on, string model, float along, bool shadow = true)
    {
        var section = on.Create(model);
        section.Transform.LocalPosition = along * Vector3.UnitX;
        section.Add(new Model { ThrowsShadow = shadow, TakesPointer = false });
        return section;
    }
}
