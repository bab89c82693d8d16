/*
 * Reads the looks of grounds from manifests and joins them with definitions of ground. Load fills
 * the materials by id; Of then takes the material that a definition names, has Define add tints,
 * scale, lift and rim, and keeps the result for the next request. Materials that refer to others
 * by name look them up while they are read, so the order in the manifests matters.
 */
using System.Globalization;
using System.Numerics;
using Halvorn.Core.Entities.Modules;
using Halvorn.Core.Resources;
using Halvorn.Engine.Modelling;
using Halvorn.Engine.Rendering.Terrain;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.Rendering.Models;
using Halvorn.Fennic.Rendering.Terrain;

namespace Halvorn.Fennic.Rendering.Grounds;

/// <summary>Knows what grounds look like, by the names that definitions of grounds use.</summary>
public sealed class GroundMaterialRepository : IGraphLoader
{
    private readonly Dictionary<string, GroundMaterial> materials = [];
    /// <summary>
    /// Because results are kept, the same definition and lift give the same GroundKind object each
    /// time. GroundRenderComponent compares kinds by reference to join cells, so it needs this. A
    /// definition that is changed after its first use keeps its old look here.
    /// </summary>
    private readonly Dictionary<(GroundDefinition, float), GroundMaterial> defined = [];

    public GroundMaterial? Find(string materialId) => materials.GetValueOrDefault(materialId);

    /// <summary>The material of a definition with all that the definition adds to it.</summary>
    /// <param name="lift">How far above the ground it lies.</param>
    public GroundMaterial? Of(GroundDefinition definition, float lift)
    {
        if (defined.TryGetValue((definition, lift), out var known)) return known;
        // A miss isn't remembered, so a definition that is asked for before its material is loaded
        // can still be found later.
        if (Find(definition.MaterialId) is not { } material) return null;
        return defined[(definition, lift)] =
            material with { Kind = Define(material.Kind, definition, lift), Wild = Define(material.Wild, definition, lift) };
    }

    public void Load(IGraphSerializer node)
    {
        // The first material with an id stays; a later one with the same id is read in full and
        // then dropped.
        foreach (var material in node.GetChildNodes("ground_material")) materials.TryAdd(material.GetAttribute("id", ""), Read(material));
    }

    private GroundKind Define(GroundKind kind, GroundDefinition definition, float lift)
    {
        // The tints count only as a pair: if either colour is missing, both are white and change
        // nothing.
        var (outline, middle) = Tint(definition.ColorFrom) is { } from && Tint(definition.ColorTo) is { } to
            ? (from, to) : (Vector3.One, Vector3.One);
        // The mean of both tilings, measured for terrains against their usual one. A floor with
        // tilings of 2 and 4 gets 3, so a scale of 6 becomes 2. At zero or less the scale of the
        // material stays, which also avoids a division by zero.
        var tiling = (definition.TilingX + definition.TilingY) / 2 / (definition is TerrainDefinition ? TerrainDefinition.UsualTiling : 1);
        var glowing = definition as IGlowingGround;
        // On dry ground both colours take the middle tint, and the outline tint shows only in the
        // shade of the rim, as its ratio to the middle: 0.4 over 0.8 gives 0.5. The floor of 0.01
        // keeps a black middle from dividing by zero.
        return kind with
        {
            // Water goes from its first colour at the shore to its second.
            From = new Paint(kind.From.Colour * (kind.IsWater ? outline : middle)),
            To = new Paint(kind.To.Colour * middle),
            Scale = tiling > 0 ? kind.Scale / tiling : kind.Scale,
            Group = definition.GroupId,
            Lift = kind.IsWater ? 0 : lift,
            Side = ColourOf((definition as TerrainDefinition)?.BorderMaterialId),
            Emission = ColourOf(glowing?.EmissionTextureName),
            MinAlpha = definition.MinAlpha ?? kind.MinAlpha,
            MaxAlpha = definition.MaxAlpha ?? kind.MaxAlpha,
            Rim = new Rim
            {
                Margin = definition.Margin,
                Border = ColourOf(definition.TransitionMaterialId),
                Emission = ColourOf(glowing?.EmissionBorderTextureName),
                Shade = new Paint(outline / Vector3.Max(middle, new Vector3(0.01f))).Linear,
            },
        };

        // Borders and glows are named by material too, and only the first colour of that material
        // is used. A name that isn't known gives null.
        Paint? ColourOf(string? materialId) => Find(materialId ?? "")?.Kind.From;
        static Vector3? Tint(string? colour) => string.IsNullOrEmpty(colour) ? null : Colour(colour.TrimStart('#')).Colour;
    }

    private GroundMaterial Read(IGraphSerializer node)
    {
        var kind = ReadKind(node);
        // Water looks the same in both states. Other ground is darkened, isn't mown and takes its
        // growth from its own attribute, while all else is carried over.
        var wild = kind.IsWater ? kind : kind with
        {
            Mown = false, From = kind.From.Times(0.85f), To = kind.To.Times(0.9f), Growth = ReadGrowth(node, "wildGrowth"),
        };
        // The material named as outside has to be loaded already, since the indexer throws on an
        // unknown id. The same goes for the flood in ReadKind.
        return new(kind, wild, [.. ReadShares(node, "trees")])
        {
            Outside = node.Text("outside") is { } outside ? materials[outside].Kind : null,
        };
    }

    private GroundKind ReadKind(IGraphSerializer node)
    {
        // Built first from the required values alone, so that its own defaults can stand in for
        // the attributes that are absent. An unknown style throws; upper and lower case don't
        // matter.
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
            MinAlpha = node.Number("minAlpha", usual.MinAlpha),
            MaxAlpha = node.Number("maxAlpha", usual.MaxAlpha),
            Flood = node.Text("flood") is { } water ? new Flood(materials[water].Kind, node.Number("depth")) : null,
        };
    }

    /// <summary>They are small, and pressed in no time.</summary>
    private static Growth[] ReadGrowth(IGraphSerializer node, string attribute) =>
    [
        .. ReadShares(node, attribute).Select(static growth =>
            new Growth(World.Current.System<ModelStore>().Load(growth.Model).Finish(), growth.Share)),
    ];

    /// <summary>"scatter_oak 0.04, scatter_bush 0.02": names and numbers.</summary>
    private static IEnumerable<(string Model, float Share)> ReadShares(IGraphSerializer node, string attribute) =>
        (node.Text(attribute) ?? "").Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries)
            .Select(static part => part.Split(' ')).Select(static words => (words[0], float.Parse(words[1], CultureInfo.InvariantCulture)));

    private static Paint Colour(IGraphSerializer node, string attribute) => Colour(node.GetAttribute(attribute, ""));

    /// <summary>
    /// Takes bare hexadecimal digits, as the parser refuses a leading '#'. Tint strips that from
    /// the colours of definitions beforehand.
    /// </summary>
    private static Paint Colour(string digits) => int.Parse(digits, NumberStyles.HexNumber, CultureInfo.InvariantCulture);
}
