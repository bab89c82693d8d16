/*
 * Asks the active modifiers every question listed here and writes the answers down as text under
 * readable keys. General questions come first, then those for each shop category, park and kind of
 * enclosure, so two sets of modifiers can be compared entry by entry.
 */
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Features.Needs;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Rules.Modifiers;
using Halvorn.Fennic.Rules.Parks;

namespace Halvorn.Tests.Play.Events;

/// <summary>All that a feature can learn of events, so that game and server can be compared.</summary>
internal static class Effects
{
    public static IReadOnlyDictionary<string, string> Of(ActiveModifiers modifiers)
    {
        var told = new Dictionary<string, object?>
        {
            ["upgrade of a store"] = modifiers.BuildingUpgrade("store"), ["upgrade of a shelter"] = modifiers.LairUpgrade,
            ["fodder"] = modifiers.BreedingFodder, ["growing up"] = modifiers.InstantGrowUp, ["staying young"] = modifiers.ExtendBabyTime,
            ["helping all"] = modifiers.HelpAllFriends, ["wages"] = modifiers.WageReduction("gardener", 0), ["parts"] = modifiers.PartCompletion,
            ["dust"] = modifiers.Dust(10), ["donation"] = modifiers.Donation(20), ["white ones"] = modifiers.ChancesOf(new("snow", 1, 1)),
            ["golden ones"] = modifiers.ChancesOf(new("golden", 1, 1)),
        };
        foreach (var category in Enum.GetNames<ShopCategory>()) told[$"shop, {category}"] = modifiers.ShopItem([category]);
        // The words before the comma keep the keys apart. Two equal keys would overwrite each
        // other without an error.
        foreach (var park in Enum.GetValues<ParkType>())
            (told[$"land, {park}"], told[$"park, {park}"]) = (modifiers.ParkExtension(park), modifiers.ParkUnlock(park));
        foreach (var home in Enum.GetValues<EnclosureType>().Select(type => type.GetKey()))
        {
            told[$"room, {home}"] = modifiers.EnclosureExtension(home);
            // Two answers share one entry. If there is no favour for the goat, nothing follows the
            // space.
            told[$"babies, {home}"] = $"{modifiers.AddedBreedingChance(home, ofGuild: false)} {modifiers.FavourFor("animal_goat", home)?.Chance}";
            foreach (var need in Enum.GetValues<NeedType>())
                told[$"experience, {home}, {need}"] = modifiers.EventXpPercent(need.Key, [("animal_goat", home)]);
        }
        // As text, answers of different types compare by what they print, and null becomes an
        // empty text. A type that prints only its name would hide its differences.
        return told.ToDictionary(entry => entry.Key, entry => $"{entry.Value}");
    }
}
