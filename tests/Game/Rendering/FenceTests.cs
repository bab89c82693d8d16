/*
 * Checks which sections a fence is built of and which things are scattered on the ground inside
 * it. Areas are given as CellSets, some drawn as text and read by Cells, and the entity is added
 * to a ParkStage, which builds its scene objects. Sections then reads the children of the fence,
 * whose names begin with "edge", "outer" or "inner". Counts and positions follow from the shape of
 * the area, so changing a shape means counting anew.
 */
using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Rendering;

namespace Halvorn.Tests.Game.Rendering;

public sealed class FenceTests : IDisposable
{
    private const string Fence = """<component id="fence" type="fence" skin="wood"/>""";

    private readonly ParkStage park = new();

    public void Dispose() => park.Dispose();

    /// <summary>
    /// An area of 6 by 4 cells has 4 corners and, between them, 2 * 4 + 2 * 2 = 12 edges. In the
    /// third shape the notch adds a fifth outer corner and the one inner corner where its two sides
    /// meet. A single cell gets none of these sections.
    /// </summary>
    [Theory]
    [InlineData("""
        ###
        ###
        ###
        """, 4, 4, 0)]
    [InlineData("""
        ######
        ######
        ######
        ######
        """, 12, 4, 0)]
    [InlineData("""
        ###..
        ###..
        #####
        #####
        #####
        """, 10, 5, 1)]
    [InlineData("#", 0, 0, 0)]
    public void It_goes_all_around(string shape, int edges, int corners, int innerCorners)
    {
        var sections = Sections(park.Add(Fence, Cells(shape), 10, 10)).ToList();
        Assert.Equal((edges, corners, innerCorners), (Count("edge"), Count("outer"), Count("inner")));

        int Count(string kind) => sections.Count(section => section.Name.StartsWith(kind, StringComparison.Ordinal));
    }

    /// <summary>
    /// The long side has cells 1 to 5 between its corners at 0 and 6. The part covers two cells, so
    /// its sections follow at 1, 3 and 5, not at each cell.
    /// </summary>
    [Fact]
    public void Long_sections_follow_one_another()
    {
        park.Load("""
            <fenceparts><fencepart type="edge_nw" skin="wood"><occupation><cell x="0" y="1"/></occupation></fencepart></fenceparts>
            """);
        var sections = Sections(park.Add(Fence, new(0, 0, 3, 7))).Where(static section => section.Name == "edge_nw");
        Assert.Equal([1, 3, 5], sections.Select(static section => section.Transform.Position.Z).Order());
    }

    /// <summary>
    /// The border of 20 by 20 cells has 4 corners and 4 * 18 = 72 edges. With a chance of 0.3 to be
    /// missing about 50 edges remain, and the bounds of 40 and 68.8 leave room for luck. The second
    /// fence must match in names, places and order, so its gaps may not depend on what was drawn at
    /// random before.
    /// </summary>
    [Fact]
    public void Gaps_are_where_they_were_before_and_the_fence_goes_on_behind_them()
    {
        var fence = """<component id="fence" type="fence" skin="wood" missingChance="0.3"/>""";
        var meadow = park.Add(fence, new(0, 0, 20, 20), 5, 5);
        var before = Places(meadow);
        Assert.InRange(before.Count, 4 + 72 * 0.5, 4 + 72 * 0.9);
        park.EntityManager.RemoveEntity(meadow);
        Assert.Equal(before, Places(park.Add(fence, new(0, 0, 20, 20), 5, 5)));

        static List<string> Places(GameEntity entity) =>
            [.. Sections(entity).Select(static section => $"{section.Name} {section.Transform.Position}")];
    }

    /// <summary>
    /// The area of 10 by 6 cells begins at (3, 3), so its outermost cells have their middles at 3.5
    /// and 12.5 in x and at 3.5 and 8.5 in z. The bounds below leave that ring out. The snowman
    /// must be missing because its variant isn't the asked "grass".
    /// </summary>
    [Fact]
    public void About_three_things_lie_in_sixty_cells_and_none_at_the_fence()
    {
        park.Load("""
            <scatterobjects>
              <scatterobject type="zaz" variant="grass" skin="stone" rate="1">
                <occupation><cell x="0" y="0"/><cell x="1" y="0"/></occupation>
              </scatterobject>
              <scatterobject type="zaz" variant="grass" skin="flower" rate="3" borderWidth="1">
                <occupation><cell x="0" y="0"/></occupation>
              </scatterobject>
              <scatterobject type="zaz" variant="ice" skin="snowman" rate="3">
                <occupation><cell x="0" y="0"/></occupation>
              </scatterobject>
            </scatterobjects>
            """);
        var meadow = park.Add("""<component id="things" type="scatterobject" variantSuffix="grass"/>""", new(0, 0, 10, 6), 3, 3);
        var things = park.Renderer.GetSceneObjectByEntity(meadow)!.FindAllBelow<Model>()
            .Select(static model => model.Object.Parent!).ToList();
        Assert.Equal(3, things.Count);
        Assert.Equal(["flower", "stone"], things.Select(static thing => thing.Name).Distinct().Order());
        Assert.All(things, static thing => Assert.True(thing.Transform.Position is { X: >= 4.5f and <= 11.5f, Z: >= 4.5f and <= 7.5f }));
    }

    /// <summary>
    /// The child is looked up by the id of the component, so each fence here needs the id "fence".
    /// </summary>
    private static IEnumerable<SceneObject> Sections(GameEntity entity) =>
        Fennic.Rendering.Entities.ParkRenderComponent.Instance.GetSceneObjectByEntity(entity)!.Child("fence")!.Children;

    /// <summary>The first line is the one farthest away.</summary>
    private static CellSet Cells(string shape)
    {
        // Text runs downwards and z runs away from the viewer, so rows are turned over: of five
        // lines the first becomes y = 4 and the last y = 0.
        var (cells, lines) = (new CellSet(0, 0, 0, 0), shape.Split('\n'));
        for (var y = 0; y < lines.Length; y++)
            for (var x = 0; x < lines[y].Length; x++)
                if (lines[y][x] == '#') cells.Add(Cell.GetCell(x, lines.Length - 1 - y));
        return cells;
    }
}
