/*
 * Holds the sort of land of each cell in one square map, a margin around the park included.
 * Templates come by request and looks by manifest, and AddDefinitions joins the two. SetPark needs
 * the templates first: it fills the map with the base terrain and paints the stored rectangles
 * over it. Edits change only the map and publish a message, and the cells of each terrain are
 * gathered from the map anew when the park is stored.
 */
using Halvorn.Core.Cells;
using Halvorn.Core.Messages;
using Halvorn.Core.Resources;
using Halvorn.Engine.Logging;
using Halvorn.Fennic.App.Templates;
using Halvorn.Fennic.Features.Extensions;
using Halvorn.Fennic.Park.Kinds;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Rendering.Grounds;
using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Rules.Terrain;

namespace Halvorn.Fennic.Rendering.Terrain;

/// <inheritdoc cref="ITerrainManager"/>
public sealed class TerrainManager(IMessageBus messageBus, IExtensionManager extensionManager)
    : ITerrainManager, IGraphLoader, ITemplateRequester
{
    /// <summary>
    /// Park coordinates run from -Margin to Last, which are the map's columns and rows 0 to Size -
    /// 1.
    /// </summary>
    private const int Size = ParkGrid.Size, Margin = TerrainBlob.Margin, Last = Size - Margin - 1;

    /// <summary>
    /// Filled when a park is loaded or stored, in map coordinates that start at 0. Edits in between
    /// don't reach it.
    /// </summary>
    private readonly Dictionary<string, CellSet> cellsByTerrain = [];

    /// <summary>What could not be read. It is stored again as it was.</summary>
    private readonly Dictionary<string, byte[]> damaged = [];

    private readonly ITerrainTemplate[] map = new ITerrainTemplate[Size * Size];
    private readonly Dictionary<string, TerrainDefinition> definitions = [];
    private IReadOnlyList<VOTerrainTemplate> templates = [];
    private VOTerrainTemplate baseTerrain = null!;

    public int TerrainCount => cellsByTerrain.Count;

    public ITerrainTemplate GetBaseTerrain() => baseTerrain;
    /// <summary>
    /// Clamping keeps IndexOf from throwing, so x = -Margin - 5 reads the same cell as x = -Margin.
    /// </summary>
    public ITerrainTemplate GetTerrainAt(int x, int y) => map[IndexOf(Math.Clamp(x, -Margin, Last), Math.Clamp(y, -Margin, Last))];
    public ITerrainTemplate? GetTemplate(string id) => templates.FirstOrDefault(template => template.Id == id);
    public IReadOnlyList<VOTerrainTemplate> GetTemplates() => templates;
    public bool IsCellWater(int x, int y) => GetTerrainAt(x, y).IsWater;

    public bool AreCells3DTerrain(CellSet cells) =>
        cells.TakeWhile(static cell => cell is { X: >= 0, Y: >= 0 }).Any(cell => GetTerrainAt(cell.X, cell.Y).Is3DTerrain);

    public void SetTerrainAt(int x, int y, ITerrainTemplate terrain)
    {
        map[IndexOf(x, y)] = terrain;
        messageBus.Publish(new TerrainChangedMessage(this, new CellSet(x, y, 1, 1)));
    }

    /// <summary>
    /// The message goes out once, after all cells are set, so its receivers read the new land. A
    /// cell off the map throws before that, and the cells ahead of it stay changed.
    /// </summary>
    public void SetTerrain(CellSet cells, ITerrainTemplate terrain)
    {
        foreach (var cell in cells) map[IndexOf(cell.X, cell.Y)] = terrain;
        messageBus.Publish(new TerrainChangedMessage(this, cells));
    }

    public void SetPark(IPark park, IParkTemplate template)
    {
        // Without a matching template this throws before anything is assigned, so the map of the
        // former park stays whole.
        baseTerrain = templates.FirstOrDefault(terrain => terrain.BaseForPark.Contains(template.Id.ToString()))
            ?? throw new InvalidDataException($"Nobody says what the land of {template.Id} is.");
        cellsByTerrain.Clear();
        damaged.Clear();
        // The base has to be laid before painting, since the stored data names only what differs
        // from it.
        Array.Fill(map, baseTerrain);
        foreach (var (id, blob) in park.Terrain ?? [])
            if (GetTemplate(id) is { } terrain) Paint(terrain, id, blob);
    }

    public Dictionary<string, byte[]> GetSerializedTerrainData()
    {
        CollectCells();
        // Damaged blobs go in first, so a terrain that has cells on the map replaces its own
        // unread blob.
        var stored = new Dictionary<string, byte[]>(damaged);
        // The cells are cut into rectangles no longer than TerrainBlob.MaxSide on a side, which is
        // the form that Paint reads back.
        foreach (var (id, cells) in cellsByTerrain)
            stored[id] = TerrainBlob.Write(
                [.. cells.GetLargestRectangles(TerrainBlob.MaxSide).Select(static part => (part.X, part.Y, part.Width, part.Height))]);
        return stored;
    }

    public ITemplateRequest GetRequest() => new TemplateRequest<GetTerrainResponse>((response, _) =>
    {
        templates = response.Templates;
        AddDefinitions();
    }, "terrain", "getTerrain");

    /// <summary>The first manifest that says what a terrain looks like counts.</summary>
    public void Load(IGraphSerializer node)
    {
        foreach (var terrain in node.GetChildNodes("terrain"))
        {
            var id = terrain.GetAttribute("id", "");
            // An id seen before is skipped before its definition is read, so no material is
            // requested for it.
            if (definitions.ContainsKey(id)) continue;
            var definition = terrain.ReadLand<TerrainDefinition>();
            messageBus.Publish(new EnsureTerrainMatMessage(this, definition));
            definitions[id] = definition;
        }
        AddDefinitions();
    }

    /// <summary>Templates and manifests come in any order.</summary>
    private void AddDefinitions()
    {
        // Runs after either side arrives. A template without a definition stays null until a later
        // call finds one, and one that has its look keeps it.
        foreach (var template in templates) template.TerrainDefinition ??= definitions.GetValueOrDefault(template.Id.ToString());
    }

    private void Paint(ITerrainTemplate terrain, string id, byte[] blob)
    {
        if (TerrainBlob.Read(blob) is not { } rectangles)
        {
            Log.Warning($"The terrain {id} of the park is damaged and left out.");
            damaged[id] = blob;
            return;
        }
        // The set is empty at first and grows with each rectangle.
        var cells = cellsByTerrain[id] = new CellSet(0, 0, 0, 0);
        foreach (var (x, y, width, height) in rectangles)
        {
            cells.Add(x, y, width, height);
            // Stored rectangles count from the corner of the margin, so the index takes no Margin
            // here, unlike in IndexOf. With x = 0 and y = 0 the fill starts at park cell -Margin,
            // -Margin.
            for (var row = y; row < y + height; row++) Array.Fill(map, terrain, x + row * Size, width);
        }
    }

    /// <summary>Always in the same order, so that what hasn't changed is stored as it was.</summary>
    private void CollectCells()
    {
        cellsByTerrain.Clear();
        // The bounds are in park coordinates, so Margin is added to turn them into map
        // coordinates.
        var bounds = extensionManager.GetAccessibleBounds();
        for (var x = 0; x < End(bounds.X2 + Margin); x++)
        for (var y = 0; y < End(bounds.Y2 + Margin); y++)
        {
            var id = map[x + y * Size].Id;
            // Base land is left out, as SetPark lays it everywhere anyway.
            if (id == baseTerrain.Id) continue;
            if (!cellsByTerrain.TryGetValue(id.ToString(), out var cells)) cellsByTerrain[id.ToString()] = cells = new CellSet(0, 0, 0, 0);
            cells.Add(Cell.GetCell(x, y));
        }
        // Rounds an odd count up to the next even one and stops at the edge of the map: 7 gives 8,
        // and 8 stays 8.
        static int End(int cells) => Math.Min(cells + cells % 2, Size);
    }

    /// <summary>
    /// Checks both coordinates, because an x beyond the row would otherwise land on a cell of the
    /// neighbouring row.
    /// </summary>
    private static int IndexOf(int x, int y) => x is >= -Margin and <= Last && y is >= -Margin and <= Last
        ? x + Margin + (y + Margin) * Size : throw new ArgumentOutOfRangeException(nameof(x), $"The map has no cell {x}, {y}.");
}
