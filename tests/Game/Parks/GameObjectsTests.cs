/*
 * Holds the definitions of what stands in a park against the server's tables, against each other
 * and against small XML samples. The map of built-in definitions is filled once from the manifests
 * and then only read; the first two tests go through it. The other two parse XML of their own, yet
 * they fail as well if the map can't be built, because it is a static field of their class.
 */
using System.Globalization;
using Halvorn.Core.Resources;
using Halvorn.Engine.Assets;
using Halvorn.Fennic.Park.Definitions;
using Halvorn.Fennic.Rendering.Factories;
using Halvorn.Fennic.Rules.Parks;

namespace Halvorn.Tests.Game.Parks;

public sealed class GameObjectsTests
{
    private static readonly string Tables = Path.Combine(AppContext.BaseDirectory, "content", "server", "tables");

    /// <summary>
    /// ToDictionary throws on a repeated id, so an id must be unique across all manifests, not just
    /// within one.
    /// </summary>
    private static readonly Dictionary<string, GameObjectDefinition> Things = BuiltIn.In("manifests")
        .Select(file => new XmlGraphSerializerFactory().CreateSerializer("manifest", BuiltIn.Text(file)!))
        .SelectMany(manifest => manifest.GetChildNodes("gameobjects/gameobject"))
        .ToDictionary(thing => thing.GetAttribute("id", ""), GameObjectReader.Read);

    [Theory]
    [InlineData("buildings")]
    [InlineData("decorations")]
    [InlineData("enclosures")]
    [InlineData("debris")]
    [InlineData("objects")]
    [InlineData("species")]
    [InlineData("paths")]
    public void Everything_that_can_stand_in_a_park_is_made_of_something_and_covers_the_cells_that_the_server_thinks(string table)
    {
        var rows = File.ReadLines(Path.Combine(Tables, $"{table}.tsv")).Where(line => line != "").Select(line => line.Split('\t')).ToList();
        // IndexOf gives -1 for a table without such a column, and then only the existence of each
        // thing is checked. The height is read whenever there is a width, so the two columns must
        // come together.
        int width = Array.IndexOf(rows[0], "width"), height = Array.IndexOf(rows[0], "height");
        Assert.All(rows.Skip(1), row =>
        {
            Assert.True(Things.TryGetValue(row[0], out var thing), $"Nobody says what {row[0]} is made of.");
            if (width < 0) return;
            var bounds = thing.occupation.Bounds;
            // The size is that of the box around all occupied cells. It is compared as text, since
            // the table's cells are never parsed.
            Assert.Equal((row[width], row[height]), (Text(bounds.Width), Text(bounds.Height)));
        });
    }

    [Fact]
    public void What_looks_the_same_in_a_park_is_built_the_same()
    {
        var parts = Things.Values.SelectMany(thing => thing.Components).Where(part => part.resourcePack != "").ToList();
        // A part without a list has null there, which neither excludes it nor keeps it out. Packs
        // are compared within one park at a time, so a skin may come from different packs in parks
        // that don't share those parts.
        Assert.All(Enum.GetValues<ParkType>(), park => Assert.All(
            parts.Where(part => part.excludeFrom?.Contains(park) != true && part.includeIn?.Contains(park) != false).GroupBy(part => part.skin),
            alike => Assert.Single(alike.Select(part => part.resourcePack).Distinct())));
    }

    [Fact]
    public void A_definition_is_read_with_all_that_it_has()
    {
        var thing = GameObjectReader.Read(new XmlGraphSerializerFactory().CreateSerializer("gameobject", """
            <gameobject id="house" type="building">
              <occupation><rect x="0" y="0" width="2" height="3"/><cell x="2" y="0"/></occupation>
              <enclosure_info allow_x="FALSE" width="4"/>
              <component id="constructionsite" type="object" skin="site"/>
              <component id="model" type="object" skin="house" excludeFrom="ocean,Ice"/>
              <barricades><barricade startx="0.5" starty="0" endx="1.5" endy="2"/></barricades>
              <ground materialId="stone" groupId="3" yOffset="0.5" includeIn="main" margin="0.25"
                state="old" minAlpha="0.4" emissionId="moon"/>
            </gameobject>
            """));
        // The rectangle gives 2 times 3 cells and the single cell beside it the seventh.
        Assert.Equal(7, thing.occupation.Count);
        Assert.Null(thing.WalkableCells);
        // FALSE is understood in capitals; the absent allow_y counts as true and the absent height
        // stays null.
        Assert.Equal(new(false, true, 4, null), thing.EnclosureInfo);
        // The XML names no state: it follows from the id constructionsite, and the model gets
        // none.
        Assert.Equal(["under_construction", null], thing.Components.Select(part => part.state));
        Assert.Equal([ParkType.Ocean, ParkType.Ice], thing.Components[1].excludeFrom!);
        Assert.Equal(new(1.5f, 2), Assert.Single(thing.Barricades!).End);
        var ground = Assert.Single(thing.GroundDefinitions!);
        Assert.Equal(("stone", 3, 0.5f, 0.25f, "old"), (ground.MaterialId, ground.GroupId, ground.YOffset, ground.Margin, ground.State));
        Assert.Equal((0.4f, null, 1, "moon"), (ground.MinAlpha, ground.MaxAlpha, ground.TilingX, ground.EmissionTextureName));
        Assert.True(ground.MatchesPark(ParkType.Main));
        Assert.False(ground.MatchesPark(ParkType.Ocean));
    }

    [Fact]
    public void What_is_strewn_over_the_ground_is_known_once_however_often_the_game_begins_anew()
    {
        var things = new ScatterObjectDefinitionsRepository();
        // Loading the same three entries three times must not pile them up: appending would give
        // six things without a variant instead of two. The skin rock counts separately under the
        // variant ice.
        for (var run = 0; run < 3; run++)
            things.Load(new XmlGraphSerializerFactory().CreateSerializer("scatterobjects", """
                <scatterobjects>
                  <scatterobject type="zaz" skin="rock" rate="1"/>
                  <scatterobject type="zaz" skin="log" rate="2"/>
                  <scatterobject type="zaz" skin="rock" variant="ice" rate="1"/>
                </scatterobjects>
                """));
        Assert.Equal(["rock", "log"], things.GetAllScatterObjectsForType("zaz", null).Select(thing => thing.Skin));
        Assert.Single(things.GetAllScatterObjectsForType("zaz", "ice"));
    }

    private static string Text(int number) => number.ToString(CultureInfo.InvariantCulture);
}
