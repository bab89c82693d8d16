/*
 * Decides where an animal may live by describing an enclosure as a Lodging and asking it for the
 * Misfit flags of this animal. The flags answer whether the enclosure under the player's hand
 * accepts it, whether placement may begin, and whether another of his parks has room.
 * MayStartPlacement tries its answers in order: a finished enclosure, one under construction,
 * another park, then an offer to build. It returns false when it has shown a popup instead. Once
 * the player commits, PlacementCommit records the chosen enclosure's id in the animal's data.
 */
using Halvorn.Core.Entities;
using Halvorn.Core.Input;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Features.Enclosures.Objects;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Items.Locks;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Features.Shop.Browsing;
using Halvorn.Fennic.Features.Shop.Products;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Input.Park;
using Halvorn.Fennic.Input.Placing;
using Halvorn.Fennic.Park.Factories;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Kinds;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Progress.Levels;
using Halvorn.Fennic.Rules.Animals;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Features.Animals.Placing;

/// <summary>Says which enclosures take an animal, and offers to build one when none does.</summary>
public class AnimalPlacableModule(GameEntity entity, IMessageBus messageBus)
    : ContainedEntityPlacableModule(entity, messageBus, adjustZoomToBounds: false)
{
    /// <summary>
    /// Pairs each of these flags with the reason shown for it. WrongType is not among them, because
    /// its reason depends on the required enclosure type and is made in EnclosureAcceptsEntity.
    /// </summary>
    private static readonly (Misfit Misfit, NotPlacableReason Reason)[] Explanations =
    [
        (Misfit.WrongSpecies, NotPlacableReason.WrongSpecies),
        (Misfit.TooManyRoomMates, NotPlacableReason.TooManyRoomMates),
        (Misfit.NotEnoughPlace, NotPlacableReason.NotEnoughPlace),
        (Misfit.WrongPlayground, NotPlacableReason.WrongPlayground),
    ];

    /// <summary>
    /// Read while the module is being made, so the entity must have its AnimalDataProvider before
    /// it gets this module.
    /// </summary>
    private readonly AnimalDataProvider animal = entity.GetModule<AnimalDataProvider>()!;

    public bool IsBreeding => animal.IsBreeding;

    protected override float PunchScaleFactor => 2;

    protected override EnclosureType RequiredEnclosureType => animal.Template.AllowedEnclosureType;

    private static bool InHospital => BaseParkManager.InRehab;

    /// <summary>
    /// Judges space alone, against the contained entities that the caller passes in, which need not
    /// be those in the enclosure now.
    /// </summary>
    public override bool HasActualSpaceFor(GameEntity enclosure, IEnumerable<GameEntity> contained) =>
        animal.Template.ToLodger().HasRoomAmong(Lodgers(contained), enclosure.GetModule<EnclosureDataProvider>()!.Data.Space);

    public bool MaxRoomMatesReached(IEnumerable<GameEntity> contained) =>
        animal.Template.ToLodger().HasEnoughMatesAmong(Lodgers(contained));

    public override bool MayStartPlacement()
    {
        // In the hospital placement starts without any search, so none of the popups below appear
        // there.
        if (InHospital || ValidEnclosureExists()) return true;
        // As no finished enclosure has passed the check above, those found here are still under
        // construction. The one ready first is announced: of two with 600 and 90 seconds left, the
        // second. With none at all MinBy gives null and the search goes on.
        if (Homes(Misfit.WrongType | Misfit.WrongSpecies).Select(SiteOf).MinBy(static site => site.RemainingSeconds) is { } next)
        {
            Announce(next);
            return false;
        }

        // With nothing to offer, placement starts all the same, and the reasons gathered in
        // EnclosureAcceptsEntity tell the player why an enclosure refuses.
        if (FetchEnclosureShopItem() is not { } offer) return true;
        // Asked before the offer to build here, since that popup contains the offer as its second
        // button.
        if (FindParkWithRoom() is { } park)
        {
            OfferToGo(park, offer);
            return false;
        }
        // This search leaves the species out. If it finds an enclosure of the right type, other
        // species must be what keeps the animal out; if not, the park has no such enclosure.
        var lack = Homes(Misfit.WrongType).Any() ? "other_species" : "no_enclosure";
        Bus.Show(new ShowTextMessageYesNo(
            this, Loca.Get($"popup_animal_placement_{lack}_content"), Loca.Get("popup_animal_placement_no_enclosure_title"),
            offer.Skin, _ => StartEnclosurePlacement(offer)));
        return false;
    }

    /// <summary>One that is built and that no other species keeps for itself. It may be full.</summary>
    public bool ValidEnclosureExists() =>
        Homes(Misfit.WrongType | Misfit.WrongSpecies).Any(static home => !home.DataProvider.UnderConstruction);

    /// <returns>None if the player can't have such an enclosure yet.</returns>
    public IShopItem? FetchEnclosureShopItem()
    {
        var template = ServiceLocator.GetService<IFactoryManager>().GetFactory<EnclosureFactory>()!.Templates.GetTemplates()
            .FirstOrDefault(kind => kind.Type == RequiredEnclosureType);
        // The shop item is matched through its construction plan, whose ObjectId must be the id of
        // the enclosure template found above. If no template has the required type, no item
        // matches and there is no offer.
        var offer = ServiceLocator.GetService<IShopManager>().GetItems().OfType<ProductShopInfo>().FirstOrDefault(item =>
            item.Categories.Contains(ShopCategory.Enclosure)
            && template?.Id.Equals(item.ProductTemplate.GetExtensionData<IConstructionPlan>()?.ObjectId) == true);
        // The player's level must reach the item's minimum: with a minimum of 12, level 11 gets
        // null and level 12 goes on to the unlock check.
        if (offer is null || offer.MinLevel > ServiceLocator.GetService<IUserLevelProvider>().Level!.Level) return null;
        var warehouse = ServiceLocator.GetService<IProductManager>().GetWarehouse();
        return !offer.UnlockRequired || warehouse.IsProductManuallyUnlocked($"{offer.Id}") ? offer : null;
    }

    public void StartEnclosurePlacement(IShopItem item)
    {
        // Without a construction control nothing happens and the shop window is left as it is.
        if (ServiceLocator.GetService<IShopManager>().GetConstructionControle(item, buyItem: true) is not { } control) return;
        Bus.Publish(new Navigate(this, typeof(ShopWindow), NavigateAction.Close));
        ServiceLocator.GetService<IInputManager>().StartInputMode(control.CreateConstructionInputMode(
            ParkInputComponent.Instance.GetCurrentWorldViewCell(), checkFreeCellOnStart: true, shouldRevert: true));
    }

    /// <summary>Food that was put out for another species would be thrown away, so the player is asked.</summary>
    public override void GetUserConfirmation(PlacementConfirmed confirmed)
    {
        // The question comes up only in an enclosure for a single species, and only if an object
        // there still has charges meant for another one. Three charges for a zebra ask when a lion
        // is placed; an object with no charges, or with no animal noted, does not. Both answers
        // are passed on through confirmed.
        var home = GetValidContainer()?.GetModule<EnclosureContainerModule>();
        if (home is { MultiSpecies: false } && home.GetContainedModules<EnclosureObjectDataProvider>()
                .Any(thing => thing.Data is { Charges: > 0, ChargedAnimal: { Length: > 0 } species } && species != animal.TemplateName))
            Bus.Show(new ShowTextMessageYesNo(
                this, Loca.Get("enclosure_object_animal_changes_content"), Loca.Get("enclosure_object_animal_changes_title"), "",
                _ => confirmed(true), _ => confirmed(false)));
        else base.GetUserConfirmation(confirmed);
    }

    public override void PlacementCommit()
    {
        base.PlacementCommit();
        // Without a valid container the animal keeps the enclosure id it had.
        if (GetValidContainer()?.GetModule<EnclosureDataProvider>() is { } home) animal.Data.EnclosureInstanceId = home.Id;
    }

    protected override bool EnclosureAcceptsEntity(EnclosureContainerModule target)
    {
        // An animal that is breeding may be put down again in the enclosure it is recorded in, but
        // not in another. This refusal stands even when the Lodging finds no misfit.
        var (misfit, leavesMate) = (MisfitIn(target), target.DataProvider.Id != animal.Data.EnclosureInstanceId && IsBreeding);
        if (leavesMate) Reasons.Add(NotPlacableReason.NeededForBreeding);
        if (misfit.HasFlag(Misfit.WrongType)) Reasons.Add(NotPlacableReason.GetNoEnclosureReason(RequiredEnclosureType));
        // Every matching reason is added, not just the first. Too many room mates together with
        // too little place gives two entries.
        Reasons.AddRange(Explanations.Where(known => misfit.HasFlag(known.Misfit)).Select(static known => known.Reason));
        return misfit == Misfit.None && !leavesMate;
    }

    private static EntityConstructionModule SiteOf(EnclosureContainerModule home) => home.Owner.GetModule<EntityConstructionModule>()!;

    /// <summary>Those in the park that have none of these faults, whether they are built or not.</summary>
    private IEnumerable<EnclosureContainerModule> Homes(Misfit faults) => Park.EntityManager.GetEntitiesOfType(GameEntityTypeZaz.ENCLOSURES)
        .Select(static enclosure => enclosure.GetModule<EnclosureContainerModule>()!)
        .Where(home => (MisfitIn(home) & faults) == Misfit.None);

    /// <summary>Another of the player's parks, where it can move in at once.</summary>
    private IParkTemplate? FindParkWithRoom()
    {
        // An enclosure counts if it is finished, which shows in a null CompletionTime, and
        // connected to the entrance. The current park is left out by its type, and the first other
        // park that passes is taken.
        var found = ServiceLocator.GetService<ParkService>().VoParkHolder.Parks.FirstOrDefault(park =>
            park.ParkType != BaseParkManager.CurrentParkType
            && park.Enclosures.Exists(home => home is { CompletionTime: null, ConnectedToEntrance: true } && HasRoom(park, home)));
        return ServiceLocator.GetService<IAllParksManager>().ParkTemplates.FirstOrDefault(park => park.Id == found?.TemplateId);
    }

    private bool HasRoom(VOPark park, VOEnclosure home)
    {
        // Works on the stored data of the other park instead of entities, so the room mates have
        // to be gathered by their enclosure id.
        var factories = ServiceLocator.GetService<IFactoryManager>();
        if (factories.GetFactory<EnclosureFactory>()!.Templates.GetTemplate(home.TemplateId) is not { } kind) return false;
        // Animals whose template isn't found become null here and are dropped by OfType, so they
        // take up no place in the reckoning.
        var others = park.Animals.Where(other => other.EnclosureInstanceId == home.Id)
            .Select(other => factories.GetFactory<AnimalFactory>()!.Templates.GetTemplate(other.TemplateId)?.ToLodger()).OfType<Lodger>();
        var lodging = new Lodging(
            $"{kind.Type}".ToLowerInvariant(), home.Space, kind.SharedInPark?.Contains(park.ParkType) == true,
            [.. others], Toys: [], InHospital: false);
        return lodging.MisfitOf(animal.Template.ToLodger()) == Misfit.None;
    }

    /// <summary>There he finds the animal again where he has taken it from.</summary>
    private void OfferToGo(IParkTemplate park, IShopItem enclosure)
    {
        // Both are read now, because the callback runs later, in the course of the journey. An
        // animal without a user product leads to the source for things not bought, any other to
        // the warehouse.
        var (product, source) = (Product, UserProduct is null ? ProductLockReason.NotBought : ProductLockReason.Warehouse);
        Bus.Show(new ShowTextMessage(
            this, Loca.Get("popup_animal_placement_other_park_content", "region", park.LocalizedName),
            Loca.Get("popup_animal_placement_no_enclosure_title"), enclosure.Skin,
            [
                new(Loca.Get("alert_button_visit_region"), _ => OwnParkJourney.Begin(this, $"{park.Id}", () =>
                {
                    if (product is not null) ServiceLocator.GetService<IProductManager>().OpenSource(source, product);
                })),
                new(Loca.Get("popup_animal_placement_build_here"), _ => StartEnclosurePlacement(enclosure)),
            ]));
    }

    /// <summary>Its home only has to be waited for, or to be opened.</summary>
    private void Announce(EntityConstructionModule site)
    {
        // With less than a second left there is nothing to wait for, so the site shows its own
        // finishing popup. With 90 seconds left the player is told the time.
        if (site.RemainingSeconds < 1) site.ShowFinishPopup();
        else Bus.Show(new ShowTextMessage(
            this, Loca.Get("popup_animal_placement_under_construction_content", "time", DateUtils.timeSpanString(site.RemainingSeconds)),
            Loca.Get("popup_animal_placement_under_construction_title"), "icon_alarm_clock"));
    }

    /// <summary>
    /// Contained entities that aren't animals give null and are filtered out, so callers may pass
    /// the whole contents of an enclosure.
    /// </summary>
    private static IEnumerable<Lodger> Lodgers(IEnumerable<GameEntity> contained) =>
        contained.Select(static other => other.GetModule<AnimalDataProvider>()?.Template.ToLodger()).OfType<Lodger>();

    private Misfit MisfitIn(EnclosureContainerModule home)
    {
        var toys = home.GetContainedModules<EnclosureObjectDataProvider>()
            .Where(static thing => thing.Template.Type == EnclosureObjectType.Toy).Select(static toy => toy.TemplateName);
        // The animal itself is left out of the contents, or it would count as its own room mate
        // when it is moved within its enclosure. One that holds it and two others is judged with
        // two lodgers.
        var lodging = new Lodging(
            $"{home.Template.Type}".ToLowerInvariant(), home.DataProvider.Data.Space, home.MultiSpecies,
            [.. Lodgers(home.Contents.Where(other => other != Entity))], [.. toys], InHospital);
        return lodging.MisfitOf(animal.Template.ToLodger());
    }
}
