using Halvorn.Engine.Modelling;

namespace Halvorn.Fennic.Rendering.Models.Scenery;

/// <summary>The recipe of something that stands in the park. It looks at the player: x goes to the right, y up, z away.</summary>
public sealed record Thing
{
    public IReadOnlyList<Piece> Pieces { get; init; } = [];

    /// <summary>About how many triangles the parts pressed from clay get.</summary>
    public int Clay { get; init; } = 700;

    /// <summary>How far they melt into each other.</summary>
    public float Blend { get; init; } = 0.07f;

    /// <summary>What is drawn on marked paint, in which colour, and how often it fits into a cell.</summary>
    public Pattern Pattern { get; init; } = Pattern.Leaves;
    public Paint Marks { get; init; } = 0xD0E670;
    public float Repeats { get; init; } = 7;

    /// <summary>How far it sways in the wind; 1 suits a tree.</summary>
    public float Sway { get; init; }

    /// <summary>Blades of grass and the like: no shadow, and left out where speed counts.</summary>
    public bool Airy { get; init; }

    /// <summary>Puts all its pieces together.</summary>
    public Kit Build(string name, Figures figures)
    {
        var kit = new Kit(name, this);
        var bench = new Workbench(kit, figures);
        foreach (var piece in Pieces) piece.AddTo(bench);
        return kit;
    }
}
