using Halvorn.Core.Resources;
using Halvorn.Fennic.Park.Definitions;

namespace Halvorn.Fennic.Features.Enclosures.Fences;

/// <summary>Knows the sections of fences that cover more than the cell they stand on.</summary>
public sealed class FenceDefinitionsRepository : IGraphLoader
{
    private readonly Dictionary<(string Type, string Skin), FencePartDefinition> fenceParts = [];

    public void Load(IGraphSerializer node)
    {
        foreach (var part in node.GetChildNodes("fencepart"))
        {
            var (type, skin) = (part.GetAttribute("type", ""), part.GetAttribute("skin", ""));
            var cells = GameObjectReader.ReadCells(part.GetChildNode("occupation"));
            fenceParts.TryAdd((type, skin), new(type, skin, cells ?? throw new FormatException("A part of a fence covers no cells.")));
        }
    }

    /// <summary>None for those that cover one cell.</summary>
    public FencePartDefinition? GetFencePartDef(string type, string skin) => fenceParts.GetValueOrDefault((type, skin));
}
