using Halvorn.Fennic.Server.Features.Animals;
using Halvorn.Fennic.Server.Features.Warehouse;

namespace Halvorn.Tests.Play.Animals;

/// <summary>Animals for a test to begin with. Grown and plain ones need only <see cref="PreparedPlayer.Place"/>.</summary>
public static class PreparedAnimals
{
    public const string Hospital = "park_zaz_rehab";

    /// <summary>One in the enclosure at that cell, which comes of age after so many seconds.</summary>
    public static PreparedPlayer Baby(this PreparedPlayer prepared, string species, int x, int y, int seconds) => prepared.With(player =>
        prepared.Place<Animal>(species, x, y, baby => (baby.AdultTime, baby.AdultRewardGranted) = (player.Now.AddSeconds(seconds), false)));

    /// <summary>Some in the warehouse that are more than plain ones.</summary>
    internal static PreparedPlayer Stored(this PreparedPlayer prepared, string species, AnimalUserProductInfo info, int count = 1) =>
        prepared.With(player => player.Get<Stock>().Add($"product_{species}", count, player.Now, info: info));
}
