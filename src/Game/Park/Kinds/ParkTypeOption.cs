using Halvorn.Core.Service;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Ui.Kit.Choices;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Park.Kinds;

/// <summary>A park in a filter.</summary>
public sealed record ParkTypeOption(ParkType ParkType)
    : OptionData(Loca.Get($"park_type_{ParkType}_name".ToLowerInvariant()), IconUtils.GetIcon($"{ParkType.GetParkIcon()}_small")?.Name)
{
    /// <summary>The parks that the player has.</summary>
    public static IEnumerable<ParkType> Owned()
    {
        var parks = ServiceLocator.GetService<IAllParksManager>();
        return parks.UnlockedParks.Select(parks.GetParkTypeById).Order();
    }

    /// <returns>The first of these that the player has; none if all are closed to him.</returns>
    public static ParkTypeOption? FirstOwned(IEnumerable<ParkType> parks) =>
        Owned().Intersect(parks).Select(static park => new ParkTypeOption(park)).FirstOrDefault();

    /// <summary>The one to tell of where something belongs that fits into these parks: the first that the player has, or may get.</summary>
    public static ParkTypeOption HomeAmong(IReadOnlyList<ParkType> parks) => FirstOwned(parks) ?? new(parks[0]);

    /// <summary>Fills a filter. What is chosen but not offered is dropped.</summary>
    public static void Offer(MultiSelectDropdown filter, IEnumerable<ParkType> parks, IEnumerable<ParkType> chosen)
    {
        var offered = parks.ToList();
        filter.Options = offered.ConvertAll(static park => new ParkTypeOption(park));
        filter.Values = [.. chosen.Select(park => offered.IndexOf(park))];
    }

    public static List<ParkType> ChosenIn(MultiSelectDropdown filter) =>
        [.. filter.Values.Select(place => ((ParkTypeOption)filter.Options[place]).ParkType)];
}
