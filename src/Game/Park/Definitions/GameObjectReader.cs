/*
 * Turns a node of the definition data into a GameObjectDefinition. Read is the entry and hands
 * each kind of child node to its own helper; ReadCells is also open to other callers. Nothing is
 * kept between calls, so the result depends on the node alone. Missing optional parts become null
 * or a default, while enum names that don't exist make Enum.Parse throw.
 */
using System.Numerics;
using Halvorn.Core.Cells;
using Halvorn.Core.Resources;
using Halvorn.Fennic.Rendering.Grounds;
using Halvorn.Fennic.Rendering.Models.Creatures;
using Halvorn.Fennic.Rules.Parks;

namespace Halvorn.Fennic.Park.Definitions;

/// <summary>Reads what things in the park are made of.</summary>
public static class GameObjectReader
{
    /// <summary>
    /// Absence isn't the same for all parts: components and spots become empty lists, whereas
    /// grounds become null when there are none. Barricades are null without their node, but an
    /// empty list if the node has no lines.
    /// </summary>
    public static GameObjectDefinition Read(IGraphSerializer node) => new()
    {
        occupation = ReadCells(node.GetChildNode("occupation")) ?? new(0, 0, 0, 0),
        CellMargin = node.Number("cellMargin", 0),
        EnclosureInfo = node.GetChildNode("enclosure_info") is { } info ? ReadEnclosure(info) : null,
        Components = [.. node.GetChildNodes("component").Select(ReadComponent)],
        WalkableCells = ReadCells(node.GetChildNode("walkableCells")),
        ActionSpotType = node.Text("actionSpotType"),
        Spots = [.. node.GetChildNodes("spot").Select(ReadSpot)],
        Barricades = node.GetChildNode("barricades")?.GetChildNodes("barricade").Select(line =>
            (new Vector2(line.Number("startx"), line.Number("starty")), new Vector2(line.Number("endx"), line.Number("endy")))).ToList(),
        GroundDefinitions = node.GetChildNodes("ground").Select(ReadGround).ToList() is { Count: > 0 } grounds ? grounds : null,
    };

    /// <summary>The cells that a node lists, as rectangles and one by one.</summary>
    public static CellSet? ReadCells(IGraphSerializer? node)
    {
        // Null means that the node is missing, an empty set that it lists nothing. Walkable cells
        // keep this difference; occupation turns null into an empty set.
        if (node is null) return null;
        var cells = new CellSet(0, 0, 0, 0);
        // Rectangles and single cells add up in one set: a rect at 0,0 with width 2 and height 1,
        // and a cell at 2,0, give three cells in a row.
        foreach (var rect in node.GetChildNodes("rect"))
            cells.Add(rect.Whole("x"), rect.Whole("y"), rect.Whole("width"), rect.Whole("height"));
        foreach (var cell in node.GetChildNodes("cell")) cells.Add(Cell.GetCell(cell.Whole("x"), cell.Whole("y")));
        return cells;
    }

    /// <summary>
    /// Both directions are allowed unless the node forbids them. A missing width or height stays
    /// null, so it can be told from a written 0.
    /// </summary>
    private static EnclosureInfoDefinition ReadEnclosure(IGraphSerializer node) => new(
        node.Flag("allow_x", true), node.Flag("allow_z", true),
        node.HasAttribute("width") ? node.Whole("width") : null, node.HasAttribute("height") ? node.Whole("height") : null);

    private static SpotDefinition ReadSpot(IGraphSerializer node)
    {
        // Built from the place alone, so it carries the defaults of SpotDefinition. A spot without
        // "chance" gets 1 from it, and one without "maxVisitors" gets 30; a changed default there
        // needs no change here.
        var usual = new SpotDefinition(ReadPlace(node));
        return usual with
        {
            User = node.GetAttribute("user", ""),
            State = node.GetAttribute("state", ""),
            Animation = node.GetAttribute("animation", ""),
            BabyAnimation = node.GetAttribute("babyAnimation", ""),
            Chance = node.Number("chance", usual.Chance),
            Queue = Enum.Parse<QueueShape>(node.GetAttribute("queue", nameof(QueueShape.None)), ignoreCase: true),
            Limit = (int)node.Number("limit", usual.Limit),
            Fallback = node.GetChildNode("fallback") is { } second ? ReadPlace(second) : null,
            MaxVisitors = (int)node.Number("maxVisitors", usual.MaxVisitors),
            MaxSpreadAngle = node.Number("spread", usual.MaxSpreadAngle),
        };

        // Serves the spot and its fallback alike. A missing facing stays null, since 0 is a real
        // direction.
        static SpotPlace ReadPlace(IGraphSerializer node) =>
            new(node.Number("x", 0), node.Number("z", 0), node.HasAttribute("facing") ? node.Number("facing") : null);
    }

    /// <summary>
    /// A written state wins. Only without one does the id "constructionsite" imply
    /// "under_construction"; other parts get null, the usual look.
    /// </summary>
    private static GameObjectComponentRef ReadComponent(IGraphSerializer node) => new()
    {
        id = node.GetAttribute("id", ""),
        type = node.GetAttribute("type", ""),
        skin = node.GetAttribute("skin", ""),
        form = Enum.Parse<Form>(node.GetAttribute("form", nameof(Form.Male)), ignoreCase: true),
        skinConfigAlias = node.GetAttribute("skinConfigAlias", ""),
        excludeFrom = Parks(node, "excludeFrom"),
        includeIn = Parks(node, "includeIn"),
        resourcePack = node.GetAttribute("resourcepack", ""),
        state = node.Text("state") ?? (node.GetAttribute("id", "") == "constructionsite" ? "under_construction" : null),
        animationBundleId = node.Text("animationBundleId"),
        variantSuffix = node.Text("variantSuffix"),
        dynamicVariant = node.Text("dynamicVariant"),
        missingChance = node.Number("missingChance", 0),
        ignorePrefabInstance = node.Flag("ignorePrefabInstance", false),
    };

    private static ZazGroundDefinition ReadGround(IGraphSerializer node)
    {
        var ground = node.ReadGround<ZazGroundDefinition>();
        (ground.Margin, ground.State) = (node.Number("margin", 0), node.Text("state"));
        (ground.excludeFrom, ground.includeIn) = (Parks(node, "excludeFrom"), Parks(node, "includeIn"));
        return ground;
    }

    /// <summary>
    /// Names are split at commas and matched regardless of case. Without the attribute the result
    /// is null, which means no restriction.
    /// </summary>
    private static ParkType[]? Parks(IGraphSerializer node, string attribute) =>
        node.Text(attribute)?.Split(',').Select(name => Enum.Parse<ParkType>(name, ignoreCase: true)).ToArray();
}
