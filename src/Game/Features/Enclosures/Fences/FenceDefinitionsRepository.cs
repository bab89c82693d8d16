using Halvorn.Core.Resources;
using Halvorn.Fennic.Park.Definitions;

namespace Halvorn.Fennic.Features.Enclosures.Fences;

/// <summary>Knows the sections of fences that cover more than the cell they stand on.</summary>
public sealed class FenceDefinitionsRepository : IGraphLoader
{
    private readonly List<FencePartDefinition> fenceParts = [];

    public void Load(IGraphSerializer node)
    {
        foreach (var part in node.GetChildNodes("fencepart"))
            fenceParts.Add(new(
                part.GetAttribute("type", ""), part.GetAttribute("skin", ""),
                GameObjectReader.ReadCells(part.GetChildNode("occupation")) ?? throw new FormatException("A part of a fence covers no cells.")));
    }

    /// <summary>The first one of this type and skin; none for those that cover one cell.</summary>
    public FencePartDefinition? GetFencePartDef(string type, string skin) => fenceParts.Find(part => part.Type == type && part.Skin == skin);
}
