/*
 * Checks how park records and building prototypes are read from JSON, and how the records are then
 * marked, replaced and matched to kinds of park. The converter drops a list entry that it can't
 * read and keeps the entries around it, so one bad record doesn't cost the player the park. The
 * later tests build their records directly and need no JSON.
 */
using Halvorn.Fennic.App.Json;
using Halvorn.Fennic.Features.Buildings;
using Halvorn.Fennic.Features.Decorations;
using Halvorn.Fennic.Park.Factories;
using Halvorn.Fennic.Park.Kinds;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Rules.Parks;

namespace Halvorn.Tests.Game.Parks;

public sealed class ParkRecordTests
{
    private readonly ClientJsonConverter json = new();

    [Theory]
    [InlineData("""null""")]
    [InlineData("""7""")]
    [InlineData("""[{"_id": "x"}]""")]
    [InlineData("""{"_id": {"$oid": "x"}, "cell_x": "far away", "cell_y": 3}""")]
    [InlineData("""{"_id": "x", "water_time": 5, "cell_y": 99999999999999, "more": {"cell_x": [1, {}]}}""")]
    public void A_damaged_thing_costs_only_itself(string damaged)
    {
        // The damaged entry stands between two good ones, so the reader has to find its end, even
        // with nested values, to go on with the next. The good ones also show that an id may be a
        // plain string or an object with $oid.
        var park = json.DeserializeObject<VOPark>($$"""
            {
              "_id": "p", "type": "zaz",
              "decoration": [{"_id": {"$oid": "a"}, "cell_x": 1}, {{damaged}}, {"_id": "b", "cell_x": 2, "rotation": 90}],
              "template_id": "park_zaz_second", "debris": null, "terrain": {"terrain_water": "AAAA", "terrain_rock": "?"}
            }
            """)!;
        Assert.Equal([("a", 1), ("b", 2)], park.Decoration.Select(thing => (thing.Id.ToString(), thing.cell_x)));
        Assert.Equal((ParkType.Zaz, "park_zaz_second"), (park.ParkType, park.TemplateId.ToString()));
        // AAAA is valid Base64 and the question mark isn't, so only that one layer of the terrain
        // is lost.
        Assert.Equal("terrain_water", Assert.Single(park.Terrain!).Key);
        // The number of packages stays the same although debris is null and most lists are absent.
        Assert.Equal(8, park.GetAllObjectsPackageWise().Count);
    }

    [Fact]
    public void Of_two_records_of_one_thing_the_first_is_marked()
    {
        var park = new VOPark
        {
            Decoration = [Oak("1"), Oak("1"), Oak("2")],
            Buildings = [new() { Id = "3", building_id = "a" }, new() { Id = "3", building_id = "b" }],
        };
        // Buildings come in the first package and decorations in the second. The two buildings
        // share an id but not a building_id, so they aren't the same thing; of the two equal oaks
        // the earlier is marked and the later one stays unmarked.
        var packages = park.GetAllObjectsPackageWise();
        Assert.Equal([false, false], packages[0].Select(thing => thing.Duplicate));
        Assert.Equal([true, false, false], packages[1].Select(thing => thing.Duplicate));

        static VODecoration Oak(string id) => new() { Id = id, decoration_id = "deco_tree_oak" };
    }

    [Fact]
    public void A_template_of_an_unknown_kind_costs_only_itself()
    {
        var prototypes = json.DeserializeObject<GetGamePrototypesResponse>("""
            {"Buildings": [{"_id": "a", "building_type": "submarine"}, {"_id": "b", "building_type": "store"}, {"_id": "c"}]}
            """)!;
        // An unknown building_type drops the entry, but a missing one doesn't: c stays, without a
        // kind.
        Assert.Equal(["b", "c"], prototypes.Buildings.Select(building => building.Id.ToString()));
        Assert.True(prototypes.Buildings[0].BuildingType == BuildingType.STORE);
        // A building of no kind isn't the one that leads to a park without such a building.
        Assert.False(prototypes.Buildings[1].BuildingType == ParkType.Main.GetBuildingType());
    }

    [Fact]
    public void A_newer_record_takes_the_place_of_the_park_of_its_kind_and_of_no_other()
    {
        var parks = new VOParkHolder();
        parks.AddVOPark(new() { ParkType = ParkType.Main });
        var ocean = new VOPark { ParkType = ParkType.Ocean };
        // Replacing doesn't add: with no ocean park held yet it returns false and leaves the main
        // park alone.
        Assert.False(parks.ReplaceVOPark(ParkType.Ocean, ocean));
        Assert.Equal(ParkType.Main, Assert.Single(parks.Parks).ParkType);
        parks.AddVOPark(ocean);
        var newer = new VOPark { ParkType = ParkType.Ocean };
        Assert.True(parks.ReplaceVOPark(ParkType.Ocean, newer));
        Assert.Same(newer, parks.GetVOPark(ParkType.Ocean));
        Assert.Equal(2, parks.Parks.Count);
    }

    [Fact]
    public void Each_kind_of_park_is_found_by_its_template()
    {
        // Goes from kind to template and back, so a new ParkType without a template of its own
        // fails here.
        Assert.All(Enum.GetValues<ParkType>(), type =>
            Assert.Equal(type, ParkTypeUtils.GetParkTypeFromString(type.GetTemplateIndentifierFromType())));
        // The match is case-sensitive, and an unknown template throws instead of falling back to a
        // default park.
        Assert.Throws<FormatException>(() => ParkTypeUtils.GetParkTypeFromString("Park_main"));
        Assert.Equal("park_main", ParkTypeUtils.ConvertToBaseId("park_zaz_ocean"));
        Assert.Equal("park_nocta", ParkTypeUtils.ConvertToBaseId("park_nocta"));
        Assert.Equal("building_terrarium", ParkType.Terra.GetParkBuildingIdentifier());
        Assert.Null(ParkType.Ocean.GetParkBuildingIdentifier());
    }
}
