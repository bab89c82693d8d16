using System.Globalization;
using Halvorn.Core.Resources;
using Halvorn.Engine.Modelling;
using Halvorn.Engine.Rendering.Terrain;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Rendering.Models;

namespace Halvorn.Fennic.Rendering.Grounds;

/// <summary>Knows what grounds look like, by the names that definitions of grounds use.</summary>
public sealed class GroundMaterialRepository : IGraphLoader
{
    private readonly Dictionary<string, GroundMaterial> materials = [];

    public GroundMaterial? Find(string materialId) => materials.GetValueOrDefault(materialId);

    public void Load(IGraphSerializer node)
    {
        foreach (var material in node.GetChildNodes("ground_material")) materials.TryAdd(material.GetAttribute("id", ""), Read(material));
    }

    private static GroundMaterial Read(IGraphSerializer node)
    {
        var kind = ReadKind(node);
        var wild = kind.IsWater ? kind : kind with
        {
            Mown = false, From = kind.From.Times(0.85f), To = kind.To.Times(0.9f), Growth = ReadGrowth(node, "wildGrowth"),
        };
        return new(kind, wild, [.. ReadShares(node, "trees")]);
    }

    private static GroundKind ReadKind(IGraphSerializer node)
    {
        var usual = new GroundKind(
            Enum.Parse<GroundStyle>(node.GetAttribute("style", ""), ignoreCase: true), Colour(node, "from"), Colour(node, "to"));
        return usual with
        {
            Accent = node.HasAttribute("accent") ? Colour(node, "accent") : null,
            Patches = node.Number("patches", usual.Patches),
            Specks = node.Number("specks", usual.Specks),
            Grain = node.Number("grain", usual.Grain),
            Scale = node.Number("scale", usual.Scale),
            Mown = node.Flag("mown"),
            Kerb = node.Flag("kerb"),
            Growth = ReadGrowth(node, "growth"),
        };
    }

    /// <summary>They are small, and pressed in no time.</summary>
    private static Growth[] ReadGrowth(IGraphSerializer node, string attribute) =>
    [
        .. ReadShares(node, attribute).Select(static growth =>
            new Growth(World.Current.System<ModelStore>().Load(growth.Model).Result, growth.Share)),
    ];

    /// <summary>"scatter_oak 0.04, scatter_bush 0.02": names and numbers.</summary>
    private static IEnumerable<(string Model, float Share)> ReadShares(IGraphSerializer node, string attribute) =>
        (node.Text(attribute) ?? "").Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries)
            .Select(static part => part.Split(' ')).Select(static words => (words[0], float.Parse(words[1], CultureInfo.InvariantCulture)));

    private static Paint Colour(IGraphSerializer node, string attribute) =>
        int.Parse(node.GetAttribute(attribute, ""), NumberStyles.HexNumber, CultureInfo.InvariantCulture);
}
