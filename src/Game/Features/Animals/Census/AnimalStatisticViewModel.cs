/*
 * Shows one row of the list of animals. SetData stores the row with its lock reason, and Refresh
 * then paints either how the animals are kept or the way to get them. For another park the facts
 * come with the row; for the park on screen InfoOf gathers them from the enclosure in the same
 * form, so that ShowGroup serves both. A click is passed up to the window, which acts on the
 * stored LockReason.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Features.Enclosures.Decorations;
using Halvorn.Fennic.Features.Enclosures.Objects;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Park.Kinds;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Progress.Statistics;
using Halvorn.Fennic.Rules.Statistics;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Features.Animals.Census;

/// <summary>One species in the list of animals: how it is kept, or what keeps the player from having it.</summary>
public class AnimalStatisticViewModel : ViewModelBehavior
{
    public Image Icon = null!, ParkIcon = null!;
    public Text Name = null!, HighestLevel = null!, AnimalCount = null!, Way = null!;
    public SceneObject FoodTrough = null!, WaterTrough = null!, Toy = null!, Stable = null!, Deco = null!, Breeding = null!;

    /// <summary>Holds count, level and facilities.</summary>
    public SceneObject Keeping = null!;
    public StatisticLockComponent Lock = null!;

    /// <summary>None while it shows nothing.</summary>
    public AnimalStatisticData? Data { get; private set; }
    public AnimalLockReason LockReason { get; private set; }

    public void SetData(AnimalStatisticData? data, AnimalLockReason reason)
    {
        (Data, LockReason) = (data, reason);
        // Has to come after both values are stored, since Refresh reads them from the properties.
        Refresh();
    }

    public virtual void Refresh()
    {
        // Without a row the view is only hidden; its old texts and pictures stay until the next
        // row replaces them.
        Object.ActiveSelf = Data is not null;
        if (Data is not { Animal: var animal } row) return;
        Icon.ShowIcon(ProductUtils.GetProductImageName(animal));
        (Name.Content, Icon.Grey, Icon.Alpha) = (animal.Translation, row.GrayedOut, row.GrayedOut ? 0.7f : 1);
        // The first park is read only for a species that is kept, so such a row needs at least one
        // park type.
        ParkIcon.ShowIcon(row.GrayedOut ? null : $"{row.ParkTypes[0].GetParkIcon()}_small");
        // A kept species shows no lock even if its stored reason is OtherPark, which still decides
        // what a click does.
        Lock.Refresh(row.GrayedOut ? LockReason : AnimalLockReason.None, animal.MinLevel);
        (Keeping.ActiveSelf, Way.Object.ActiveSelf, Breeding.ActiveSelf) = (!row.GrayedOut, row.GrayedOut, false);
        // Info wins over the search in the enclosure. A missing species has neither and gets a
        // text: WarehouseOtherPark becomes "animal_stats_way_warehouse", the same as for
        // Warehouse. The name is put in lower case first, or "otherpark" would not be found in it.
        // If the animals have left the enclosure since the census, the text is set as well, but
        // stays hidden.
        if ((row.Info ?? InfoOf(row)) is { } group) ShowGroup(group);
        else Way.Content = Loca.Get($"animal_stats_way_{LockReason}".ToLowerInvariant().Replace("otherpark", ""));
    }

    /// <summary>
    /// Calls the window's handler by its method name, which therefore has to keep a parameter of
    /// this type.
    /// </summary>
    [Operation]
    public void OnClick() => Object.Call(nameof(AnimalStatisticsWindow.AnimalStatisticClicked), this);

    /// <summary>
    /// Needs a row to be set, as it reads the animal from Data without a check.
    /// </summary>
    [Operation]
    public void OpenAnimalStatisticsPopUp() =>
        Bus.Show(new ShowPopupMessage(this, typeof(AnimalStatisticPopUp), null, new AnimalStatisticPopUpData(Data!.Animal)));

    /// <summary>Of a group in the park on screen, what is known of those in other parks.</summary>
    private static AnimalAndEnclosureInfo? InfoOf(AnimalStatisticData row)
    {
        if (row.Enclosure is not { Container: var inside } home) return null;
        var animals = inside.GetContainedModules<AnimalDataProvider>().ToList();
        // Compares by template name, so "animal_lion" belongs to the product
        // "product_animal_lion". Only when no animal fits is the variant id tried, so the two
        // kinds of match are never mixed in one group.
        var group = animals.FindAll(animal => row.Animal.Id.Equals($"product_{animal.TemplateName}"));
        if (group is []) group = animals.FindAll(animal => row.Animal.Id.Equals($"product_{animal.Data.VariantId}"));
        var objects = inside.GetContainedModules<EnclosureObjectDataProvider>().Select(static thing => thing.Template.Type).ToList();
        // An empty group has to end here, because the first animal and the highest level are read
        // from it below.
        return group is [] ? null : new()
        {
            Animal = group.ConvertAll(static animal => animal.Data), AnimalTemplate = group[0].Template, Enclosure = home.Data,
            HighestLevel = group.Max(static animal => animal.Data.Level), ParkTypes = [.. row.ParkTypes],
            Trough = objects.Contains(EnclosureObjectType.Feeding), Water = objects.Contains(EnclosureObjectType.Drinking),
            Toy = objects.Contains(EnclosureObjectType.Toy), Shelter = objects.Contains(EnclosureObjectType.Lair),
            Deco = inside.ContainsObjectsOfType<EnclosureDecoDataProvider>(),
        };
    }

    private void ShowGroup(AnimalAndEnclosureInfo group)
    {
        // Set for both sources: InfoOf takes it from the first animal, the census adds it to the
        // info on other parks.
        var species = group.AnimalTemplate!;
        // The smaller of what the space allows and what the species tolerates: space 40 at 10 for
        // each animal gives 4, but with at most 3 mates the row shows 3 as its limit. A needed
        // space of 0 gives 0 instead of a division by zero.
        var capacity = Math.Min(species.NeededSpace == 0 ? 0 : group.Enclosure.Space / species.NeededSpace, species.MaxMates);
        (AnimalCount.Content, HighestLevel.Content) = ($"{group.Animal.Count}/{capacity}", $"{group.HighestLevel}");
        (FoodTrough.ActiveSelf, WaterTrough.ActiveSelf, Toy.ActiveSelf) = (group.Trough, group.Water, group.Toy);
        (Stable.ActiveSelf, Deco.ActiveSelf) = (group.Shelter, group.Deco);
        // Shown once the player has bred the species at least once. Refresh switches it off
        // beforehand, so a reused view doesn't keep the sign of its last row.
        Breeding.ActiveSelf = Services.GetService<IStatistics>().GetStatValue($"{species.Id}{StatisticTypes.TYPE_ANIMALS_BRED}") > 0;
    }
}
