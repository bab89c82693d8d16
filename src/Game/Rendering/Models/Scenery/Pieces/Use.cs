namespace Halvorn.Fennic.Rendering.Models.Scenery.Pieces;

/// <summary>Another thing as a part of this one. Its pieces come from the recipe that it names.</summary>
public sealed record Use : Group
{
    public string Model { get; init; } = "";
}
