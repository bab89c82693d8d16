/*
 * Runs the window that lists species under two filters. Init offers the filters with the
 * remembered choices, then FillSoon takes the census and RefreshStatistics turns it into Listed
 * and the visible rows. A change in a filter stores the choice and goes through RefreshStatistics
 * again, with the rows already taken. DeInit drops the rows but not the choices, so the next Init
 * on the same window finds them.
 */
using System.Collections;
using Halvorn.Core.Entities;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Features.Buildings;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Kinds;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Ui.Kit.Choices;
using Halvorn.Fennic.Ui.Kit.Lists;
using Halvorn.Fennic.Ui.Sprites;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Features.Animals.Census;

/// <summary>Lists all species, kept or missing, by type of enclosure and by park. It remembers the player's filters.</summary>
public partial class AnimalStatisticsWindow : BaseWindow
{
    /// <summary>
    /// All rows of the last census, before filtering. Empty until FillSoon has run and again after
    /// DeInit.
    /// </summary>
    private List<AnimalStatisticData> statisticsData = [];
    /// <summary>
    /// Empty means that the player has not chosen yet, and Init then falls back on All. For
    /// chosenParks it falls back on the park on screen.
    /// </summary>
    private List<EnclosureType> chosenTypes = [];
    private List<ParkType> chosenParks = [];

    /// <summary>The filters are being set up, and what changes in them is not the player's choice.</summary>
    private bool filling;

    public MultiSelectDropdown EnclosureTypeDropdown = null!, RegionFilterDropdown = null!;
    public SwipeListConfig AnimalStatisticsList = null!;
    public SceneObject NothingFound = null!;

    /// <summary>What the filters let through.</summary>
    public IReadOnlyList<AnimalStatisticData> Listed { get; private set; } = [];

    /// <summary>
    /// The dropdown's values are places in its options, so places 0 and 2 give the types of the
    /// first and the third option.
    /// </summary>
    private List<EnclosureType> FilteredTypes =>
        [.. EnclosureTypeDropdown.Values.Select(place => ((EnclosureTypeOption)EnclosureTypeDropdown.Options[place]).EnclosureType)];

    private static ParkType Here => BaseParkManager.CurrentParkType;

    public static void UpdateListEntry(AnimalStatisticsViewModel tile, EnclosureType type) => tile.EnclosureType = type;

    public static void ResetListEntry(AnimalStatisticsViewModel tile) => tile.EnclosureType = null;

    [Operation]
    public void OnEnclosureFilterSelected()
    {
        if (filling) return;
        chosenTypes = FilteredTypes;
        RefreshStatistics();
    }

    [Operation]
    public void OnRegionFilterSelected()
    {
        if (filling) return;
        chosenParks = ParkTypeOption.ChosenIn(RegionFilterDropdown);
        RefreshStatistics();
    }

    /// <summary>A filter in which nothing is chosen lets everything through.</summary>
    public void RefreshStatistics()
    {
        // Reads the dropdowns and not the remembered choices, which are still empty while the
        // defaults of Init apply.
        var (types, parks) = (FilteredTypes, ParkTypeOption.ChosenIn(RegionFilterDropdown));
        // A row has to pass both filters, but one matching park is enough: a species of two parks
        // is listed when either is chosen. All lets every type through, even if others are chosen
        // with it.
        Listed = statisticsData.FindAll(row => (types is [] || types.Contains(EnclosureType.All) || types.Contains(row.EnclosureType))
            && (parks is [] || row.ParkTypes.Any(parks.Contains)));
        NothingFound.ActiveSelf = Listed.Count == 0;
        // The lock reason is worked out anew with each showing, so it follows what has changed in
        // the park since the census. The last callback empties a view, which hides it.
        AnimalStatisticsList.Show(
            Listed,
            (AnimalStatisticViewModel view, AnimalStatisticData row) =>
                view.SetData(row, GetLockReason(row.Animal, row.Enclosure, row.GrayedOut)),
            static view => view.SetData(null, AnimalLockReason.None));
    }

    protected override void Init()
    {
        base.Init();
        var types = AllowedTypes();
        filling = true;
        ParkTypeOption.Offer(RegionFilterDropdown, ParksWithInformation(), chosenParks is [] ? [Here] : chosenParks);
        // The options have to be there before the values, which are places among them.
        EnclosureTypeDropdown.Options = types.ConvertAll(static type => new EnclosureTypeOption(type));
        // Place 0 is All, since AllowedTypes puts it first. Remembered types are looked up again
        // because their places depend on what the shops sell.
        EnclosureTypeDropdown.Values = chosenTypes is [] ? [0] : chosenTypes.ConvertAll(type => types.IndexOf(type));
        filling = false;
        // Starts once both filters are set, because the routine ends in RefreshStatistics, which
        // reads them.
        StartRoutine(FillSoon(types));
    }

    /// <summary>To build the window, look through all species and list them at once would take long enough to be noticed.</summary>
    private IEnumerator FillSoon(List<EnclosureType> types)
    {
        // Each pause lets a frame pass: one between opening and the census, one between the census
        // and the list. A filter used before the census just finds no rows.
        yield return null;
        statisticsData = AnimalCensus.Take(types);
        yield return null;
        RefreshStatistics();
    }

    protected override void DeInit()
    {
        base.DeInit();
        (statisticsData, Listed) = ([], []);
    }

    /// <summary>All, and then those for which a shop has animals.</summary>
    private List<EnclosureType> AllowedTypes()
    {
        // Shop categories and enclosure types are different types that share names, so they are
        // compared as text. A main category without subcategories adds nothing.
        var sold = Services.GetService<IAllParksManager>().ParkTemplates.SelectMany(static park => park.MainCategories)
            .Where(static main => main.Category == ShopCategory.Animal).SelectMany(static main => main.SubCategories ?? [])
            .Select(static category => $"{category}").ToHashSet();
        // All has to stay in front, as Init relies on place 0. It is taken out of the enum's
        // values so that it isn't offered twice; Rehab is not offered at all.
        return
        [
            EnclosureType.All,
            .. Enum.GetValues<EnclosureType>().Except([EnclosureType.Rehab, EnclosureType.All]).Where(type => sold.Contains($"{type}")),
        ];
    }

    /// <summary>The record of the park on screen doesn't know what has been built since the player came.</summary>
    private IEnumerable<ParkType> ParksWithInformation() => ParkTypeOption.Owned().Where(park =>
        Services.GetService<ParkService>().VoParkHolder.HasParkInformationBuilding(park)
        || park == Here && EntitiesOf(GameEntityTypeZaz.BUILDINGS).Any(static building => building.HasModule<InformationBuildingModule>()));

    /// <summary>
    /// Asks for the current park at each call, so after a switch the same call looks through the
    /// new one.
    /// </summary>
    private IEnumerable<GameEntity> EntitiesOf(GameEntityType type) =>
        Services.GetService<IInstanceManager>().Current.EntityManager.GetEntitiesOfType(type);

    /// <summary>
    /// Takes name and icon from the type, except that All has an icon of its own. If no icon is
    /// found, the option goes without.
    /// </summary>
    private sealed record EnclosureTypeOption(EnclosureType EnclosureType) : OptionData(
        EnclosureType.GetTranslation(),
        IconUtils.GetIcon(EnclosureType == EnclosureType.All ? "icon_category_all_animals" : EnclosureType.GetIcon())?.Name,
        IsLonerOption: EnclosureType == EnclosureType.All);
}
