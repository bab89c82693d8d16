using System.Globalization;
using Halvorn.Core.Resources;
using Halvorn.Engine.Modelling;
using Halvorn.Engine.Rendering.Terrain;

namespace Halvorn.Fennic.Rendering.Grounds;

/// <summary>Knows what grounds look like, by the names that definitions of grounds use.</summary>
public sealed class GroundMaterialRepository : IGraphLoader
{
    private readonly Dictionary<string, GroundKind> materials = [];

    public GroundKind? Find(string materialId) => materials.GetValueOrDefault(materialId);

    public void Load(IGraphSerializer node)
    {
        foreach (var material in node.GetChildNodes("ground_material")) materials.TryAdd(material.GetAttribute("id", ""), Read(material));
    }

    private static GroundKind Read(IGraphSerializer node)
    {
        var usual = new GroundKind(Enum.Parse<GroundStyle>(node.GetAttribute("style", ""), ignoreCase: true), Colour(node, "from"), Colour(node, "to"));
        return usual with
        {
            Accent = node.HasAttribute("accent") ? Colour(node, "accent") : null,
            Patches = node.Number("patches", usual.Patches),
            Specks = node.Number("specks", usual.Specks),
            Grain = node.Number("grain", usual.Grain),
            Scale = node.Number("scale", usual.Scale),
            Mown = node.Flag("mown"),
            Kerb = node.Flag("kerb"),
        };
    }

    private static Paint Colour(IGraphSerializer node, string attribute) =>
        int.Parse(node.GetAttribute(attribute, ""), NumberStyles.HexNumber, CultureInfo.InvariantCulture);
}
