/*
 * Stands between a building's entity and its stored data: it names the server actions, applies
 * upgrades, offers the menu buttons and prepares the building for removal. A click on the remove
 * button goes through OnRemoveClicked, which may ask first, to CommitEntityRemoval, which empties
 * till and bin before the base class goes on. GetUserProductInfo gives what is kept of the
 * building as an item. Till, bin and upgrades are reached through modules of the owner, which may
 * be absent.
 */
using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Economy.Modifiers;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Stores;
using Halvorn.Fennic.Features.Upgrades;
using Halvorn.Fennic.Features.Waste.Bins;
using Halvorn.Fennic.Input.ContextMenus;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Progress.Statistics;
using Halvorn.Fennic.Progress.Unlocking;
using Halvorn.Fennic.Rules.Statistics;
using Halvorn.Fennic.Rules.Unlocking;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Features.Buildings;

/// <summary>Ties a building to what the server stores of it.</summary>
public class BuildingDataProvider : ParkObjectDataProvider<VOBuildingTemplate, VOBuilding>, IUpgradable, IContextMenuButtonProvider
{
    /// <summary>The kinds that the player may take out of the park again.</summary>
    private static readonly BuildingType?[] Removable =
        [Buildings.BuildingType.STORE, Buildings.BuildingType.WASTE_BIN, Buildings.BuildingType.TREASURE_CHEST, Buildings.BuildingType.NPC];

    /// <summary>
    /// Changed through Interlocked because finalizers run on a thread of their own.
    /// </summary>
    private static int instanceCount;

    public BuildingDataProvider(GameEntity owner, VOBuildingTemplate template, VOBuilding data)
        : base(owner, template, data, GameEntityTypeZaz.BUILDINGS) => Interlocked.Increment(ref instanceCount);

    /// <summary>
    /// The count falls when the garbage collector finalizes the object, so it can lag well behind
    /// the moment a park is left.
    /// </summary>
    ~BuildingDataProvider() => Interlocked.Decrement(ref instanceCount);

    /// <summary>How many are in memory. It tells developers whether parks that were left are really gone.</summary>
    public static int InstanceCount => instanceCount;

    public BuildingType? BuildingType => Template.BuildingType;
    /// <summary>
    /// Any completion time counts, even one that has passed, so it has to be cleared when
    /// construction ends.
    /// </summary>
    public bool UnderConstruction => Data.CompletionTime is not null;
    public int UpgradeStage => Data.UpgradeStage;

    public override string CreateAction => "createBuilding";
    protected override string UpdateAction => "updateBuilding";
    protected override string DefaultRemovalAction => "removeBuilding";

    protected ContextMenuButtonConfig RemoveButton => new()
    {
        Icon = Icons.ICON_BACK_TO_INVENTORY, ToolTip = Loca.Get("button_back_to_inventory"),
        Priority = (float)ContextMenuButtonPriority.Lowest, ClickDelegate = _ => OnRemoveClicked(),
    };

    /// <summary>
    /// None means that no reduction applies; IsUpgradeDiscounted relies on this.
    /// </summary>
    private int? UpgradeDiscount => ModifierProvider.Current.BuildingUpgrade(BuildingType?.TypeString);

    /// <summary>
    /// The upgrade must have its Template. Each bonus goes to each module of the owner that handles
    /// bonuses, so with 2 bonuses and 3 such modules ApplyBonus runs 6 times.
    /// </summary>
    public virtual void ApplyBoni(VOUpgrade upgrade)
    {
        Data.UpgradeStage = upgrade.Template!.Stage;
        foreach (var bonus in upgrade.Template.UpgradeBoni)
        foreach (var module in Owner.GetModules<IUpgradeBonusHandler>())
            module.ApplyBonus(bonus);
    }

    public virtual void IncreaseUpgradeTypeStatistics() => ServiceLocator.GetService<IStatistics>().Raise(Tallies.BuildingUpgraded(
        BuildingType?.TypeString, $"{ServiceLocator.GetService<IInstanceManager>().Own.ParkManager.ParkTemplate.Id}"));

    /// <summary>
    /// A template without a price gives none, whatever the discount.
    /// </summary>
    public virtual IBasePrice? GetUpgradePrice(VOUpgradeTemplate template) => template.GetPrice()?.Less(UpgradeDiscount);

    public virtual bool IsUpgradeDiscounted() => UpgradeDiscount is not null;

    /// <summary>
    /// The conditions are tested when the buttons are enumerated, not when the method is called. A
    /// building whose type isn't in Removable, or that has no type, gets neither button.
    /// </summary>
    public virtual IEnumerable<ContextMenuButtonConfig> GetButtonConfig()
    {
        if (!ServiceLocator.GetService<IUnlockManager>().IsFeatureUnlocked(UnlockableFeature.ContextMenusDeleteButton)) yield break;
        if (!Removable.Contains(BuildingType)) yield break;
        yield return RemoveButton;
        yield return SellButton;
    }

    /// <summary>What visitors have left in its till, or in a bin, is the player's, whatever becomes of the building.</summary>
    public override void CommitEntityRemoval(bool duplicateRemoval)
    {
        // A duplicate removal must not collect again, and the tills of other players aren't
        // touched.
        if (IsMine && !duplicateRemoval)
        {
            // Collected before the base removes the building, since both modules are looked up on
            // its entity. A building without a till or bin skips the step.
            Owner.GetModule<StoreModule>()?.CollectMoney();
            Owner.GetModule<WasteBinModule>()?.CollectWaste();
        }
        base.CommitEntityRemoval(duplicateRemoval);
    }

    /// <summary>A building that was never finished is as good as new.</summary>
    public override IUserProductInfo? GetUserProductInfo() => UnderConstruction ? null : new BuildingUserProductInfo
    {
        Completed = true,
        UpgradeStage = Data.UpgradeStage,
        // An upgrade that is under way rests in the warehouse.
        Upgrades = Data.Upgrades?.ConvertAll(
            static upgrade => upgrade with { CompletionTime = upgrade.Finished ? upgrade.CompletionTime : null }),
        StoreInfo = Data.StoreInfo is { } till ? till with { } : null,
        TreasureChestsOpened = Data.TreasureChestsOpened,
        LastTreasureChestOpened = Data.LastTreasureChestOpened,
    };

    private void OnRemoveClicked()
    {
        // Without an UpgradeModule the call gives null, which is not true, so a finished building
        // goes at once. While construction or an upgrade is running the player is asked first,
        // because GetUserProductInfo doesn't keep the running time of either.
        if (!UnderConstruction && Owner.GetModule<UpgradeModule>()?.IsUpgrading() != true) CommitEntityRemoval(false);
        else
            ServiceLocator.GetService<IMessageBus>().Show(new ShowTextMessageYesNo(
                this, Loca.Get("remove_entity_under_construction_content"), Loca.Get("remove_entity_under_construction_title"), "",
                _ => CommitEntityRemoval(false)));
    }
}
