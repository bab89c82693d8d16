/*
 * Keeps the breeding slots of the player's own park and carries a pair through them. FindNursery
 * takes the slots from the nursery's data when a park message arrives, or when a nursery is built
 * while none is known. StartBreeding fills a slot, FinishBreeding sends the command that asks for
 * the outcome, and that command calls CleanUpBreeding with the answer. The slots are shared,
 * mutable objects, so a change to them is followed by BreedingSlotsChangedMessage, which also
 * renews the push notifications.
 */
using Halvorn.Core.Application;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Constants;
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Economy.Modifiers;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Breeding.Births;
using Halvorn.Fennic.Features.Breeding.Pairs;
using Halvorn.Fennic.Features.Buildings;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Features.Stores;
using Halvorn.Fennic.Integrations.PushNotifications;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Progress.Levels;
using Halvorn.Fennic.Progress.Statistics;
using Halvorn.Fennic.Rules.Breeding;
using Halvorn.Fennic.Rules.Modifiers;
using Halvorn.Fennic.Rules.Statistics;

namespace Halvorn.Fennic.Features.Breeding;

/// <inheritdoc cref="IBreedingManager"/>
public sealed partial class BreedingManager(
    IMessageBus messageBus, IInstanceManager instances, IPaymentManager payments, IUserLevelProvider userLevel, IStatistics statistics)
    : InitializableService(messageBus), IBreedingManager
{
    /// <summary>By the template of the park. Its slots are other objects each time that the player comes back to it.</summary>
    private readonly Dictionary<MongoId, MongoId> selectedSlots = [];

    /// <summary>
    /// Null while the park has none. There are no slots and no slot templates then.
    /// </summary>
    private BuildingDataProvider? nursery;
    /// <summary>
    /// The very list in the nursery's data, not a copy.
    /// </summary>
    private List<VOBreedingSlot> slots = [];

    /// <summary>
    /// Made on first use, because it is handed this manager.
    /// </summary>
    public BreedingValidationHelper ValidationHelper => field ??= new(Bus, this, instances, userLevel);

    public IReadOnlyList<VOBreedingSlot> BreedingSlots => slots;

    private MongoId ParkId => instances.Current.ParkManager.ParkTemplate.Id;

    public VOBreedingSlotTemplate? GetTemplate(string id) => nursery?.Template.BreedingSlots?.Find(template => template.Id == id);

    public bool IsAnimalBreeding(MongoId animalID) => slots.Exists(slot => slot.Pair?.Concerns(animalID) == true);

    /// <summary>
    /// The male if he is found in the own park, else the female, else null. Callers take the
    /// species, the home and the rest period from whichever it is.
    /// </summary>
    public AnimalDataProvider? GetParent(VOBreedingProcess breeding) => FindAnimal(breeding.MaleId) ?? FindAnimal(breeding.FemaleId);

    public void SetSelectedBreedingSlot(VOBreedingSlot slot) => selectedSlots[ParkId] = slot.Id;

    /// <summary>
    /// Null if nothing was selected in this park, or if the remembered id belongs to no slot now.
    /// </summary>
    public VOBreedingSlot? GetSelectedBreedingSlot() =>
        selectedSlots.GetValueOrDefault(ParkId) is { } selected ? slots.Find(slot => slot.Id == selected) : null;

    public void StartBreeding(EnclosureDataProvider enclosure, AnimalDataProvider male, AnimalDataProvider female, VOBreedingSlot slot)
    {
        // The slot must be idle, and no slot may hold a pair from the same enclosure. If either
        // fails, nothing is paid, but the slots window opens all the same.
        var free = slot is { CommandPending: false, Pair: null } && !slots.Exists(other => other.Pair?.EnclosureId == enclosure.Data.Id);
        if (free) payments.ExecuteRequest(new BreedingStartRequest(enclosure, male, female, slot));
        ShowBreedingSlotsWindow(slot);
    }

    public void FinishBreeding(VOBreedingSlot slot, bool goToMenu)
    {
        // While an answer is outstanding the slot is pending, so a second click can't send the
        // command again.
        if (slot is { CommandPending: false, CurrentBreeding: not null }) new BreedingFinishedCommand(slot, goToMenu).Execute();
    }

    public void CleanUpBreeding(VOBreedingSlot slot, EpochTime end)
    {
        if (slot.CurrentBreeding is not { } breeding) return;

        // Must be read while the breeding is still in the slot. If neither parent is found, the
        // rest is 0 and the slot's cleaning ends at once.
        var rest = GetParent(breeding)?.Template.BreedingCooldown ?? 0;
        // Both get the same rest, and one that is no longer in the park is passed over.
        foreach (var parent in (MongoId[])[breeding.MaleId, breeding.FemaleId])
            FindAnimal(parent)?.Data.BreedingCooldown = new(end.ToLong() + rest);
        // The perk shortens the cleaning of the slot, not the rest of the parents. With end at
        // 1000, a rest of 600 and a perk that lowers it to 450, the parents are ready at 1600 and
        // the slot at 1450.
        slot.CleaningTime = new(end.ToLong() + ModifierProvider.Current.Lowered(Perk.BreedingCooldown, rest));
        (slot.CurrentBreeding, slot.CommandPending) = (null, false);
        // Sent after the slot has been emptied, since listeners read its state at once.
        Bus.Publish(new BreedingSlotsChangedMessage(this));
    }

    public IBasePrice? GetSlotPrice(VOBreedingSlot slot)
    {
        var (place, level) = (GetTemplate(slot.TemplateId), userLevel.Level!.Level);
        // For a place with MinLevel 20, a player at level 12 gets a price from SlotSale, and one
        // at level 20 the plain UnlockPrice. That one is also used if it isn't an IPrice. Without
        // a template the result is null.
        return place?.UnlockPrice is IPrice usual && level < place.MinLevel
            ? new VOPrice(new SlotSale(place.MinLevel, Const.Number).PriceAt(level, usual.Amount), usual.Currency) : place?.UnlockPrice;
    }

    public int GetBreedingChance(VOBreedingProcess breeding, bool includePityCount)
    {
        var chance = GetBreedingChanceWithAllBoni(breeding);
        return includePityCount ? chance.Total : chance.WithoutPity;
    }

    /// <summary>
    /// A chance of 0 if no parent is found or it has no home. Otherwise the chance of the species
    /// in that home, with the breeding's own bonus, pity and fodder added.
    /// </summary>
    public PairChance GetBreedingChanceWithAllBoni(VOBreedingProcess breeding) =>
        GetParent(breeding) is not { Home: { } home, Template: var species } ? new(0) : ChanceOf(species, home.DataProvider).WhileBreeding(
            breeding.BonusChance, breeding.Pity,
            new Fodder(Const.Number).Gain(species.BreedingChance, breeding.DefaultFodderUsed, breeding.UsedPremiumFodderAmount));

    /// <summary>
    /// For a pair that hasn't begun: there is no breeding whose bonus, pity or fodder could count.
    /// </summary>
    public PairChance GetBreedingChanceWithAllBoni(VOAnimalTemplate parentTemplate, EnclosureDataProvider enclosure) =>
        ChanceOf(parentTemplate, enclosure);

    protected override void InitializeSelf()
    {
        AddSubscribtionForCleanup(Bus.Subscribe<ParkMessage>(_ => FindNursery()));
        AddSubscribtionForCleanup(Bus.Subscribe<GameEntityBuiltMessage>(message =>
        {
            // Once a nursery is known, further buildings don't trigger a search.
            if (nursery is null && message.GameEntity.HasModule<BreedingBuildingModule>()) FindNursery();
        }));
        AddSubscribtionForCleanup(Bus.Subscribe<BreedingSlotsChangedMessage>(_ => ScheduleNotifications()));
        IsInitializedSelf = true;
    }

    /// <summary>
    /// The slots are replaced by a new list and not cleared, because clearing would empty the list
    /// in the nursery's data.
    /// </summary>
    protected override void DeInitializeSelf()
    {
        (nursery, slots) = (null, []);
        selectedSlots.Clear();
    }

    private void FindNursery()
    {
        nursery = instances.Own.EntityManager.GetEntitiesOfType(GameEntityTypeZaz.BUILDINGS)
            .Select(static building => building.GetModule<BuildingDataProvider>()!)
            .FirstOrDefault(static building => building.BuildingType == BuildingType.BREEDING);
        // What commands change in them is changed in the park.
        slots = nursery is null ? [] : nursery.Data.BreedingSlots ??= [];
        // Each place in the template that has no slot yet gets a locked one with a new id.
        // Existing slots are left alone, so a repeated search adds nothing twice.
        foreach (var place in nursery?.Template.BreedingSlots ?? [])
            if (!slots.Exists(slot => slot.TemplateId == place.Id))
                slots.Add(new() { Id = MongoId.CreateNew(), Locked = true, TemplateId = place.Id });
        ScheduleNotifications();
    }

    private AnimalDataProvider? FindAnimal(MongoId id) => instances.Own.EntityManager.GetEntitiesOfType(GameEntityTypeZaz.ANIMALS)
        .Select(static animal => animal.GetModule<AnimalDataProvider>()!).FirstOrDefault(animal => animal.Data.Id == id);

    /// <summary>
    /// The last argument is the count for the species that BreedingFinishedCommand also reads when
    /// it consoles the player.
    /// </summary>
    private PairChance ChanceOf(VOAnimalTemplate species, EnclosureDataProvider enclosure) =>
        new BreedingChances(Const.Number, ModifierProvider.Current).Of(
            species.BreedingChance, species.AllowedEnclosureType.GetKey(), enclosure.Template.Type.GetKey(),
            enclosure.IsBuffedInCurrentPark, statistics.GetStatValue(species.Id + StatisticTypes.TYPE_ANIMAL_BREEDING_BONUS));

    /// <summary>A note for each pair that is still at it, and none for any other.</summary>
    private void ScheduleNotifications()
    {
        if (ServiceLocator.GetService<IPushNotificationsManager>() is not { } notes) return;
        foreach (var slot in slots)
        {
            // The slot id is the key of the note. A pair that is done, an empty slot or a parent
            // without a product gets its note cancelled, so none is left over from an earlier
            // breeding.
            if (slot.CurrentBreeding is { IsOver: false } breeding && GetParent(breeding)?.Product is { } species)
                notes.Announce(
                    "push_notification_breeding_finished", PushNotificationType.BreedingFinished, slot.Id, breeding.BreedingTime,
                    "animalName", species.Translation);
            else notes.CancelNotification(PushNotificationType.BreedingFinished, slot.Id);
        }
    }
}
