using Halvorn.Engine.Modelling;

namespace Halvorn.Fennic.Agents;

/// <summary>The colour of a part of somebody, in the light and in the shade.</summary>
public readonly record struct VisitorColorCombination(Paint Base, Paint Shadow)
{
    public static VisitorColorCombination Of(Paint colour) => new(colour, colour.Times(0.7f));
}
