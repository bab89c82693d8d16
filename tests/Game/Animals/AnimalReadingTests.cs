/*
 * Tests two things about animals: how a park is read from JSON, and how many sparks a shiny animal
 * gets. The first feeds ClientJsonConverter a park with good and damaged entries and compares
 * those that are left, field by field. The second checks AnimalShiny.RateFor with and without
 * little memory.
 */
using Halvorn.Fennic.App.Json;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Rules.Animals;

namespace Halvorn.Tests.Game.Animals;

public sealed class AnimalReadingTests
{
    [Fact]
    public void A_damaged_animal_is_left_out_and_the_others_are_read_with_keys_at_any_depth()
    {
        var park = new ClientJsonConverter().DeserializeObject<VOPark>("""
            { "animals": [
              { "_id": { "$oid": "a" }, "gender": "FEMALE", "adult_time": null, "needs": { "pet_rehab": 70 }, "level": 3, "other": [1] },
              { "_id": { "$oid": "b" }, "needs": { "food_rehab": "soon" }, "level": 2 },
              { "_id": { "$oid": "c" }, "gender": "none" },
              { "_id": "d", "heal_rehab": 90, "adult_time": 50, "rotation": 90, "Level": 4 }
            ] }
            """)!;

        // "b" is left out for a text where a time belongs, "c" for an unknown gender. The second
        // result is "d": its plain "_id" gives no id value, a missing gender becomes Male, and
        // "Level" with a capital is not read, so the level stays 0.
        Assert.Equal(
            [("a", Gender.Female, 3, null, 70, null, 0), (null, Gender.Male, 0, 50, null, 90, 0)],
            park.Animals.Select(animal => (
                animal.Id.Value, animal.Gender, animal.Level, animal.AdultTime?.ToLong(), animal.Needs.PetTime?.ToLong(),
                animal.Needs.WoundsTime?.ToLong(), animal.Rotation)));
    }

    /// <summary>
    /// The numbers fit five sparks per unit of area, rounded down, from 4 up to 300: 10.3 gives
    /// 51.5 and so 51. With little memory it is a quarter: 51 / 4 gives 12.
    /// </summary>
    [Theory]
    [InlineData(0.5, 4, 1)]
    [InlineData(10.3, 51, 12)]
    [InlineData(100, 300, 75)]
    public void A_larger_shiny_animal_has_more_sparks(float area, int sparks, int withLittleMemory) =>
        Assert.Equal((sparks, withLittleMemory), (AnimalShiny.RateFor(area, lowMemory: false), AnimalShiny.RateFor(area, lowMemory: true)));
}
