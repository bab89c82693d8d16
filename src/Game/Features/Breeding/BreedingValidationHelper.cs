/*
 * Turns the state of nursery, lair, slots and animals into a BreedingImpossibleReason, and turns
 * that reason into a text, a popup or an action. IsBreedingPossible checks the nursery itself and
 * leaves the rest to Courtship. Callers pass its result on to GetImpossibleReasonText,
 * ShowReasonPopup or ExecuteReasonAction. No result is stored: each call reads the park, the
 * templates and the player's level afresh, so a reason kept by a caller can grow stale. Levels
 * named in the texts come from the shop's product data or from the lair's upgrade list.
 */
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Breeding.Obstacles;
using Halvorn.Fennic.Features.Buildings;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Features.Enclosures.Objects;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Features.Shop.Products;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Input.Interaction;
using Halvorn.Fennic.Park.Factories;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Progress.Levels;
using Halvorn.Fennic.Rendering.Cameras;
using Halvorn.Fennic.Rules.Animals;
using Halvorn.Fennic.Rules.Breeding;
using Halvorn.Fennic.Ui.Kit.Buttons;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Sprites;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Features.Breeding;

/// <summary>Finds out why animals can't breed, tells the player, and leads him to what he can do about it.</summary>
public sealed class BreedingValidationHelper(
    IMessageBus bus, IBreedingManager breeding, IInstanceManager instances, IUserLevelProvider userLevel)
{
    /// <summary>It may still have to be built.</summary>
    public bool HasNursery => Nurseries.Any();

    /// <summary>
    /// The level must be loaded before this is read; a null Level throws here.
    /// </summary>
    private int PlayerLevel => userLevel.Level!.Level;

    /// <summary>Those in the player's park, built or not.</summary>
    private IEnumerable<BuildingDataProvider> Nurseries => instances.Own.EntityManager.GetEntitiesOfType(GameEntityTypeZaz.BUILDINGS)
        .Select(static building => building.GetModule<BuildingDataProvider>()!)
        .Where(static building => building.BuildingType == BuildingType.BREEDING);

    private static IFactoryManager Factories => ServiceLocator.GetService<IFactoryManager>();

    /// <summary>
    /// Read from the building templates and not from the park, so it is known before the player
    /// owns a nursery. It is null if there is no such template or the shop has no level for it.
    /// </summary>
    private static int? NurseryLevel => Factories.GetFactory<BuildingFactory>()!.Templates.GetTemplates()
        .FirstOrDefault(static building => building.BuildingType == BuildingType.BREEDING) is { } nursery ? ShopLevelOf(nursery) : null;

    /// <param name="enclosure">Without one, only the nursery counts.</param>
    /// <param name="animals">Those that come into question; without them, all that live there.</param>
    public BreedingImpossibleReason IsBreedingPossible(
        EnclosureDataProvider? enclosure = null, IReadOnlyList<AnimalDataProvider>? animals = null)
    {
        // All is true for an empty sequence, so having no nursery and having only unfinished ones
        // both end here. One finished nursery is enough to pass.
        if (Nurseries.All(static nursery => nursery.UnderConstruction)) return BreedingImpossibleReason.NoBreedingBuilding;
        if (enclosure is null) return BreedingImpossibleReason.None;

        // Courtship receives a null stage when the enclosure has no lair. Only a null animals list
        // falls back to the residents; an empty list stays empty. The last argument says whether a
        // pair from this same enclosure already occupies a slot.
        return new Courtship(
            LairIn(enclosure)?.UpgradeStage, MatesAmong(animals ?? ResidentsOf(enclosure)),
            breeding.BreedingSlots.Any(static slot => slot.IsFree),
            breeding.BreedingSlots.Any(slot => slot.Pair?.EnclosureId == enclosure.Data.Id)).Obstacle;
    }

    /// <param name="multiSpecies">Several species live there.</param>
    /// <param name="species">The one of them that it is about.</param>
    public string GetImpossibleReasonText(
        BreedingImpossibleReason reason, EnclosureDataProvider? enclosure = null, bool multiSpecies = false,
        VOAnimalTemplate? species = null)
    {
        switch (reason)
        {
            // Has to stand before the unguarded case below, which then deals only with a park that
            // has no nursery at all.
            case BreedingImpossibleReason.NoBreedingBuilding when HasNursery: return Loca.Get("building_breeding_waits_text");
            case BreedingImpossibleReason.NoBreedingBuilding:
                // With a nursery from level 12, a player at level 9 reads the text that names 12.
                // At level 12, or when the level is unknown, he reads the plain one.
                return NurseryLevel is { } nursery && PlayerLevel < nursery
                    ? Loca.Get("building_breeding_and_level_required_text", "level", $"{nursery}")
                    : Loca.Get("building_breeding_required_text");
            case BreedingImpossibleReason.NoFreeSlots: return Loca.Get("breeding_impossible_reason_no_free_slots");
            case BreedingImpossibleReason.NoAnimals:
                return Loca.Get($"breeding_impossible_reason_no_animals{(multiSpecies ? "_multi_species" : "")}");
            case BreedingImpossibleReason.NoLair:
                // The level is named only while the player is below it; without an enclosure or a
                // known level the plain text is used.
                return enclosure is not null && LairLevel(enclosure) is { } lair && PlayerLevel < lair
                    ? Loca.Get("lair_required_min_level_text", "level", $"{lair}") : Loca.Get("lair_required_text");
            // Catches the null enclosure first, because the next case reads the enclosure's
            // container without a check.
            case BreedingImpossibleReason.NoLairUpgrade when enclosure is null: return Loca.Get("lair_update_required_text");
            case BreedingImpossibleReason.NoLairUpgrade:
                // A given species decides the stage; otherwise the requirement of the whole
                // container does.
                var stage = species?.RequiredLairLevel ?? enclosure.Container.RequiredLairLevel;
                // If stage 2 opens at level 15, a player at level 11 is told both numbers, and
                // from level 15 on only the stage.
                return StageLevel(enclosure, stage) is { } level && PlayerLevel < level
                    ? Loca.Get("lair_upgrade_and_level_required_text", "upgrade", $"{stage}", "level", $"{level}")
                    : Loca.Get("lair_upgrade_required_text", "upgrade", $"{stage}");
            case BreedingImpossibleReason.None: return Loca.Get("breeding_possible_text");
            default: return "";
        }
    }

    /// <summary>The shelter that is made for this type of enclosure.</summary>
    public VOEnclosureObjectTemplate? GetLair(EnclosureDataProvider enclosure) =>
        Factories.GetFactory<EnclosureObjectFactory>()!.Templates.GetTemplates().FirstOrDefault(thing =>
            thing.Type == EnclosureObjectType.Lair && thing.AllowedEnclosureType == enclosure.Template.Type);

    /// <summary>Where the enclosure or its animals lack something, the player sees a list of what it takes.</summary>
    /// <param name="animals">Those that he would like to breed; without them, all that live there.</param>
    /// <param name="multiSpecies">They are of several species.</param>
    /// <param name="targetSlot">Where they would go.</param>
    /// <param name="fromSelection">He has chosen the enclosure from a list.</param>
    /// <param name="fromLair">He comes from its shelter.</param>
    public void ShowReasonPopup(
        BreedingImpossibleReason reason, EnclosureDataProvider? targetEnclosure, IReadOnlyList<AnimalDataProvider>? animals = null,
        bool multiSpecies = false, VOBreedingSlot? targetSlot = null, bool fromSelection = false, bool fromLair = false)
    {
        // These three reasons get a plain message in place of the list of conditions. A null
        // enclosure goes the same way, as the list can't be built without one; ShowPlainReason
        // shows nothing for other reasons.
        if (targetEnclosure is null || reason is BreedingImpossibleReason.NoBreedingBuilding or BreedingImpossibleReason.NoFreeSlots
            or BreedingImpossibleReason.NoAnimals)
        {
            ShowPlainReason(reason, multiSpecies);
            return;
        }

        animals ??= ResidentsOf(targetEnclosure);
        // The lowest stage that any of the animals asks for: 3 and 1 give 1. DefaultIfEmpty keeps
        // Min from throwing on an empty list and yields 0, which later drops the upgrade line.
        var stage = animals.Select(static animal => animal.Template.RequiredLairLevel).DefaultIfEmpty().Min();
        // One species is presented by its own product. For several species, or no animals, the
        // enclosure's product supplies the icon. A missing product leaves the icon null and the
        // animal's name empty.
        var product = multiSpecies || animals is []
            ? ServiceLocator.GetService<IConstructionManager>().GetPlanForObject(targetEnclosure.TemplateName)?.ProductTemplate
            : animals[0].Product;
        var data = new BreedingImpossibleReasonNotificationData
        {
            Title = Loca.Get("popup_breeding_impossible_title"),
            Content = multiSpecies ? Loca.Get("popup_breeding_impossible_multi_species_content")
                : Loca.Get("popup_breeding_impossible_content", "animal", product?.Translation ?? ""),
            Icon = product?.Skin, Conditions = [.. ConditionsOf(targetEnclosure, animals, stage)],
            TargetEnclosure = targetEnclosure, Slot = targetSlot, Animals = animals, FromSelection = multiSpecies && fromSelection,
            FromLair = fromLair,
        };
        // A tip waits for this message, and would push the popup away.
        if (reason == BreedingImpossibleReason.NoLairUpgrade) data.OnClose = _ => bus.Publish(new MissingLairUpgradeMessage(this));
        bus.Show(new ShowPopupMessage(this, typeof(BreedingImpossibleReasonNotification), null, data));
    }

    /// <summary>Leads the player to what is missing.</summary>
    public void ExecuteReasonAction(BreedingImpossibleReason reason, EnclosureDataProvider enclosure)
    {
        // A reason without a case, such as None, does nothing.
        switch (reason)
        {
            case BreedingImpossibleReason.NoBreedingBuilding: LeadToNursery(); break;
            case BreedingImpossibleReason.NoFreeSlots: breeding.ShowBreedingSlotsWindow(); break;
            case BreedingImpossibleReason.NoAnimals: OpenShop(); break;
            case BreedingImpossibleReason.NoLairUpgrade:
                // Sent before the click, since hiding all windows afterwards could also close what
                // the click opens. Without a lair or an interaction module, the hiding is all that
                // happens.
                bus.Publish(new HideAllWindowsMessage(this));
                LairIn(enclosure)?.Owner.GetModule<EntityInteractionModule>()?.Interact(InteractionType.Click);
                break;
            case BreedingImpossibleReason.NoLair:
                // The shop opens at the category of this enclosure type, except that Rehab is
                // replaced by All.
                var category = ShopCategoryUtil.GetCategory(enclosure.Template.Type);
                OpenShop(ShopCategory.Enclosure, category == ShopCategory.Rehab ? ShopCategory.All : category);
                break;
        }
    }

    private void ShowPlainReason(BreedingImpossibleReason reason, bool multiSpecies)
    {
        if (reason == BreedingImpossibleReason.NoFreeSlots)
            Tell("breeding_impossible_reason_no_free_slots_title", _ => breeding.ShowBreedingSlotsWindow());
        else if (reason == BreedingImpossibleReason.NoBreedingBuilding)
            Tell(HasNursery ? "building_breeding_waits_title" : "building_breeding_required_title", _ => LeadToNursery());
        else if (reason == BreedingImpossibleReason.NoAnimals) Tell("animals_required_title", _ => OpenShop());

        // The lead is passed as onClose, so the player is taken onward when the message closes,
        // not when it appears. Text and title agree about a waiting nursery because both ask
        // HasNursery.
        void Tell(string title, NotificationDelegate lead) => bus.Show(new ShowTextMessage(
            this, GetImpossibleReasonText(reason, multiSpecies: multiSpecies), Loca.Get(title), Icons.ICON_BREEDING, onClose: lead));
    }

    /// <summary>Into the shop, unless there is one that is still being built.</summary>
    private void LeadToNursery()
    {
        // Takes the first nursery without looking at its state. Callers come here for
        // NoBreedingBuilding, which IsBreedingPossible returns only when none is finished.
        if (Nurseries.FirstOrDefault() is { } site)
        {
            bus.Publish(new HideAllWindowsMessage(this));
            bus.Publish(new FocusMessage(site.Owner.Spatial.CenterCell, this));
        }
        else OpenShop(ShopCategory.Building, ShopCategory.Feature);
    }

    /// <summary>A line about something that the shop or the tables don't know has no level.</summary>
    private IEnumerable<BreedingCondition> ConditionsOf(
        EnclosureDataProvider enclosure, IReadOnlyList<AnimalDataProvider> animals, int stage)
    {
        // Each species is tested separately, so a male of one and a female of another are never
        // counted together as a pair.
        var hasPair = animals.GroupBy(static animal => animal.Template).Any(static species => Courtship.HasPair(MatesAmong([.. species])));
        // No level can help with a missing pair, so a null level keeps this line from showing as
        // locked.
        yield return Condition(Loca.Get("popup_breeding_impossible_condition01_text"), hasPair, fromLevel: null);
        yield return Condition(Loca.Get("popup_breeding_impossible_condition02_text"), LairIn(enclosure) is not null, LairLevel(enclosure));
        // Stage 0 means that no upgrade is asked for. For stage 2, a lair at stage 1 fails and one
        // at 2 or 3 passes; without a lair the comparison with null is false, so the line is
        // unmet.
        if (stage > 0)
            yield return Condition(
                Loca.Get("popup_breeding_impossible_condition03_text", "stufe", $"{stage}"), LairIn(enclosure)?.UpgradeStage >= stage,
                StageLevel(enclosure, stage));
    }

    /// <summary>
    /// A met condition is unlocked whatever the level. Otherwise, with fromLevel 10, a player at 8
    /// gets Locked and one at 10 gets Unlockable. Comparing with null is false, so an unknown level
    /// gives Unlockable and is stored as 0.
    /// </summary>
    private BreedingCondition Condition(string text, bool met, int? fromLevel) => new(
        text, met ? LevelLockState.Unlocked : PlayerLevel < fromLevel ? LevelLockState.Locked : LevelLockState.Unlockable, fromLevel ?? 0);

    /// <summary>
    /// Called without categories, it passes null instead of an empty collection.
    /// </summary>
    private void OpenShop(params ShopCategory[] categories) =>
        ServiceLocator.GetService<IShopManager>().OpenShop(categories is [] ? null : new(categories));

    private int? LairLevel(EnclosureDataProvider enclosure) => GetLair(enclosure) is { } lair ? ShopLevelOf(lair) : null;

    /// <summary>
    /// Null if there is no lair for this enclosure type, no upgrade list or no entry for the stage.
    /// </summary>
    private int? StageLevel(EnclosureDataProvider enclosure, int stage) =>
        GetLair(enclosure)?.Upgrades?.FirstOrDefault(upgrade => upgrade.Stage == stage)?.MinLevel;

    /// <summary>
    /// Plans are looked up by the template's id written as text. A missing plan or missing shop
    /// data gives null, which callers treat as no level requirement.
    /// </summary>
    private static int? ShopLevelOf(VOParkObjectTemplate thing) => ServiceLocator.GetService<IConstructionManager>()
        .GetPlanForObject($"{thing.Id}")?.ProductTemplate.GetExtensionData<ProductShopInfo>()?.MinLevel;

    private static LairModule? LairIn(EnclosureDataProvider enclosure) =>
        enclosure.Container.GetContainedModules<LairModule>().FirstOrDefault();

    private static List<AnimalDataProvider> ResidentsOf(EnclosureDataProvider enclosure) =>
        [.. enclosure.Container.GetContainedModules<AnimalDataProvider>()];

    /// <summary>
    /// Reduces each animal to the three facts that Courtship works with. Every gender other than
    /// Male becomes false.
    /// </summary>
    private static List<Mate> MatesAmong(IEnumerable<AnimalDataProvider> animals) => [.. animals.Select(static animal =>
        new Mate(animal.Data.Gender == Gender.Male, animal.Data.IsAdult, animal.Template.RequiredLairLevel))];
}
