/*
 * Decides why a species is not at hand and what a click on its row does about it. GetLockReason is
 * asked when a row is filled, and the view keeps the answer until AnimalStatisticClicked switches
 * on it. An animal in the park on screen is visited, one tied to another park leads to the offer
 * of a journey, and all else is left to AnimalWays. What is to happen after a journey travels
 * along as a callback.
 */
using Halvorn.Core.Entities;
using Halvorn.Engine.Layout;
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Kinds;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Rendering.Cameras;
using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Features.Animals.Census;

/// <content>Where each animal is to be had, and how a click on its row leads there.</content>
public partial class AnimalStatisticsWindow
{
    /// <param name="animal">The product of the species.</param>
    /// <param name="enclosure">Where it lives in the park on screen.</param>
    /// <param name="grayedOut">The player keeps it nowhere.</param>
    public AnimalLockReason GetLockReason(IProductTemplate? animal, EnclosureDataProvider? enclosure, bool grayedOut)
    {
        // For a row with an enclosure, one animal of the species anywhere in the park is enough;
        // it need not be in that enclosure.
        if (animal is null || enclosure is not null && EntitiesOf(GameEntityTypeZaz.ANIMALS).Any(kept => IsOf(kept, animal)))
            return AnimalLockReason.None;
        // Neither here nor missing, so the row can only come from the information on another park.
        if (enclosure is null && !grayedOut) return AnimalLockReason.OtherPark;
        var reason = AnimalWays.Find(animal);
        // Reached when the row has an enclosure but no animal in the park matches the product by
        // name. Having to buy it, or not being able to, then counts as no lock; other reasons
        // stand.
        if (enclosure is not null)
            return reason is AnimalLockReason.NotBought or AnimalLockReason.Unavailable ? AnimalLockReason.None : reason;
        // A species that doesn't belong in the park on screen gets the variant that sends the
        // player elsewhere first. Only three reasons have one: Warehouse becomes
        // WarehouseOtherPark, but Quest stays Quest.
        return animal.ParkTypes.Contains(Here) ? reason : reason switch
        {
            AnimalLockReason.Warehouse => AnimalLockReason.WarehouseOtherPark,
            AnimalLockReason.NotBought => AnimalLockReason.NotBoughtOtherPark,
            AnimalLockReason.Booster => AnimalLockReason.BoosterOtherPark,
            _ => reason,
        };
    }

    [Operation]
    public void AnimalStatisticClicked(AnimalStatisticViewModel row)
    {
        if (row.Data is not { Animal: var animal } data) return;
        switch (row.LockReason)
        {
            case AnimalLockReason.None: Visit(data); break;
            // Info is there: GetLockReason gives OtherPark only to rows that have no enclosure and
            // are not grayed out.
            case AnimalLockReason.OtherPark: OfferToGo(data, "", () => FocusOnEnclosureInOtherPark(data.Info!.Enclosure.Id)); break;
            case AnimalLockReason.WarehouseOtherPark: OfferToGo(data, "_warehouse", Lead(AnimalLockReason.Warehouse)); break;
            case AnimalLockReason.NotBoughtOtherPark: OfferToGo(data, "_not_bought", Lead(AnimalLockReason.NotBought)); break;
            case AnimalLockReason.BoosterOtherPark: OfferToGo(data, "_booster", Lead(AnimalLockReason.Booster)); break;
            default: AnimalWays.Lead(row.LockReason, animal); break;
        }

        // Returns an action instead of running it, so that the way to the animal begins after the
        // journey. It gets the plain reason, as the species' own park is then the one on screen.
        Action Lead(AnimalLockReason reason) => () => AnimalWays.Lead(reason, animal);
    }

    public void SwitchToOtherPark(string parkTemplateId, Action callback) =>
        OwnParkJourney.Begin(this, parkTemplateId, callback);

    private static bool IsOf(GameEntity kept, IProductTemplate animal) =>
        animal.Id.Equals($"product_{kept.GetModule<AnimalDataProvider>()?.TemplateName}");

    /// <summary>In the hospital all live together, so the enclosure says little.</summary>
    private void Visit(AnimalStatisticData row)
    {
        if (row.Enclosure is not { } home) return;
        // Only in Rehab is the animal itself looked for. If it is not found there, the view goes
        // to the enclosure, as in any other park.
        var patient = Here == ParkType.Rehab ? home.Container.Contents.FirstOrDefault(kept => IsOf(kept, row.Animal)) : null;
        Bus.Publish(new FocusMessage((patient ?? home.Owner).Spatial.CenterCell, this));
        OnCloseClicked();
    }

    private void OfferToGo(AnimalStatisticData row, string purpose, Action onArrival)
    {
        // Keeps the order of the row's park types, so the first of them that the player owns is
        // the destination. If he owns none, he is told so and no journey is offered.
        var owned = row.ParkTypes.Intersect(ParkTypeOption.Owned()).ToList();
        if (owned is not [var park, ..])
        {
            ShowPopup(Loca.Get("animal_stats_park_missing_text"), Loca.Get("animal_stats_park_missing_title"), Icons.ATTENTION);
            return;
        }
        Bus.Show(new ShowTextMessageYesNo(
            this, Loca.Get($"switch_zaz_pop_up_content{purpose}"), Loca.Get("switch_zaz_pop_up_title"), park.GetParkIcon(),
            _ => SwitchToOtherPark(park.GetTemplateIndentifierFromType(), onArrival)));
    }

    /// <summary>
    /// Has to run after the switch, since EntitiesOf looks through the park on screen. If no
    /// enclosure there has this id, the view stays where it is.
    /// </summary>
    private void FocusOnEnclosureInOtherPark(MongoId id)
    {
        if (EntitiesOf(GameEntityTypeZaz.ENCLOSURES).FirstOrDefault(IsWanted) is { } home)
            Bus.Publish(new FocusMessage(home.Spatial.CenterCell, this));

        bool IsWanted(GameEntity entity) => entity.GetModule<EnclosureDataProvider>()?.Data.Id == id;
    }
}
