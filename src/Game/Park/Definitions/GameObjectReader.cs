using System.Globalization;
using System.Numerics;
using Halvorn.Core.Cells;
using Halvorn.Core.Resources;
using Halvorn.Fennic.Rendering;
using Halvorn.Fennic.Rules.Parks;

namespace Halvorn.Fennic.Park.Definitions;

/// <summary>Reads what things in the park are made of.</summary>
public static class GameObjectReader
{
    public static GameObjectDefinition Read(IGraphSerializer node) => new()
    {
        occupation = ReadCells(node.GetChildNode("occupation")) ?? new(0, 0, 0, 0),
        CellMargin = Number(node, "cellMargin", 0),
        EnclosureInfo = node.GetChildNode("enclosure_info") is { } info ? ReadEnclosure(info) : null,
        Components = [.. node.GetChildNodes("component").Select(ReadComponent)],
        WalkableCells = ReadCells(node.GetChildNode("walkableCells")),
        ActionSpotType = Text(node, "actionSpotType"),
        Barricades = node.GetChildNode("barricades")?.GetChildNodes("barricade").Select(line =>
            (new Vector2(Number(line, "startx"), Number(line, "starty")), new Vector2(Number(line, "endx"), Number(line, "endy")))).ToList(),
        GroundDefinitions = node.GetChildNodes("ground").Select(ReadGround).ToList() is { Count: > 0 } grounds ? grounds : null,
    };

    /// <summary>The cells that a node lists, as rectangles and one by one.</summary>
    public static CellSet? ReadCells(IGraphSerializer? node)
    {
        if (node is null) return null;
        var cells = new CellSet(0, 0, 0, 0);
        foreach (var rect in node.GetChildNodes("rect"))
            cells.Add(Whole(rect, "x"), Whole(rect, "y"), Whole(rect, "width"), Whole(rect, "height"));
        foreach (var cell in node.GetChildNodes("cell")) cells.Add(Cell.GetCell(Whole(cell, "x"), Whole(cell, "y")));
        return cells;
    }

    private static EnclosureInfoDefinition ReadEnclosure(IGraphSerializer node) => new(
        Flag(node, "allow_x", true), Flag(node, "allow_z", true),
        node.HasAttribute("width") ? Whole(node, "width") : null, node.HasAttribute("height") ? Whole(node, "height") : null);

    private static GameObjectComponentRef ReadComponent(IGraphSerializer node) => new()
    {
        id = node.GetAttribute("id", ""),
        type = node.GetAttribute("type", ""),
        skin = node.GetAttribute("skin", ""),
        skinConfigAlias = node.GetAttribute("skinConfigAlias", ""),
        excludeFrom = Parks(node, "excludeFrom"),
        includeIn = Parks(node, "includeIn"),
        resourcePack = node.GetAttribute("resourcepack", ""),
        state = Text(node, "state") ?? (node.GetAttribute("id", "") == "constructionsite" ? "under_construction" : null),
        animationBundleId = Text(node, "animationBundleId"),
        variantSuffix = Text(node, "variantSuffix"),
        dynamicVariant = Text(node, "dynamicVariant"),
        missingChance = Number(node, "missingChance", 0),
        ignorePrefabInstance = Flag(node, "ignorePrefabInstance", false),
    };

    private static ZazGroundDefinition ReadGround(IGraphSerializer node) => new()
    {
        MaterialId = node.GetAttribute("materialId", ""),
        TransitionMaterialId = node.GetAttribute("transitionId", ""),
        GroupId = byte.Parse(node.GetAttribute("groupId", ""), CultureInfo.InvariantCulture),
        Margin = Number(node, "margin", 0),
        YOffset = Number(node, "yOffset"),
        ColorFrom = node.GetAttribute("colorFrom", ""),
        ColorTo = node.GetAttribute("colorTo", ""),
        State = node.GetAttribute("state", ""),
        TilingX = Number(node, "tilingX", 1),
        TilingY = Number(node, "tilingY", 1),
        excludeFrom = Parks(node, "excludeFrom"),
        includeIn = Parks(node, "includeIn"),
        EmissionTextureName = node.GetAttribute("emissionId", ""),
        EmissionBorderTextureName = node.GetAttribute("emissionBorderId", ""),
        MinAlpha = node.HasAttribute("minAlpha") ? Number(node, "minAlpha") : null,
        MaxAlpha = node.HasAttribute("maxAlpha") ? Number(node, "maxAlpha") : null,
    };

    private static ParkType[]? Parks(IGraphSerializer node, string attribute) =>
        Text(node, attribute)?.Split(',').Select(name => Enum.Parse<ParkType>(name, ignoreCase: true)).ToArray();

    private static string? Text(IGraphSerializer node, string attribute) =>
        node.HasAttribute(attribute) ? node.GetAttribute(attribute, "") : null;

    private static bool Flag(IGraphSerializer node, string attribute, bool missing) =>
        node.HasAttribute(attribute) ? bool.Parse(node.GetAttribute(attribute, "")) : missing;

    private static float Number(IGraphSerializer node, string attribute, float? missing = null) =>
        missing is { } usual && !node.HasAttribute(attribute) ? usual
            : float.Parse(node.GetAttribute(attribute, ""), CultureInfo.InvariantCulture);

    private static int Whole(IGraphSerializer node, string attribute) =>
        int.Parse(node.GetAttribute(attribute, ""), CultureInfo.InvariantCulture);
}
