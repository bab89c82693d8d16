/*
 * Joins a store's till, its counters and the player's ways of emptying it. Visitors buy at the
 * spots made by CreateActionSpot, and each sale reports back through PurchasePerformed. Pin click,
 * menu button and drag all end in CollectMoney, which runs the command and refreshes the pin.
 * UpdateSimulation keeps the pin and the blocking of the counters in step with the building. The
 * till itself lives in the building's data, so this module holds only display state.
 */
using Halvorn.Fennic.Agents.Paths;
using Halvorn.Fennic.Agents.Spots;
using Halvorn.Fennic.App.Constants;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Features.Buildings;
using Halvorn.Fennic.Features.Stores.Purchases;
using Halvorn.Fennic.Features.Stores.Tills;
using Halvorn.Fennic.Features.Upgrades;
using Halvorn.Fennic.Input.ContextMenus;
using Halvorn.Fennic.Input.Interaction;
using Halvorn.Fennic.Park.Definitions;
using Halvorn.Fennic.Park.Simulation;
using Halvorn.Fennic.Rules.Stores;
using Halvorn.Fennic.Ui.Pins;

namespace Halvorn.Fennic.Features.Stores;

/// <summary>Lets a building of the player sell to visitors until its till is full, and lets him empty that.</summary>
public class StoreModule(
    BuildingDataProvider building, IVisitorPurchaseManager purchaseManager, PathManager pathManager, PinModule pinModule)
    : WorldActionSpotProviderModule(pathManager, registerToPathManager: true), IStore, IContextMenuProvider, IContextMenuButtonProvider,
        IPinActionHandler, ISimulationListener, IUpgradeBonusHandler, IEntityDragOverHandler
{
    private const float ButtonPriority = 3;

    private readonly TillPins pins = new(pinModule, "store_money_pin", static pin => (pin.Sorting, pin.Depth) = (PinSorting.High, 2));
    /// <summary>
    /// What the counters were last told, so UpdateSimulation calls them only when the store closes
    /// or opens.
    /// </summary>
    private bool actionSpotsBlocked;

    public VOStoreTemplate StoreTemplate => building.Template.StoreInfo!;
    public VOStore StoreData => building.Data.StoreInfo!;

    public string Id => building.Id;
    public float Money { get => StoreData.Money; set => StoreData.Money = value; }
    public int MoneyCap => StoreData.MoneyCap;
    public float MoneyIncrease => StoreTemplate.MoneyIncrease;
    public bool UnderConstruction => building.UnderConstruction;
    /// <summary>
    /// A building without a list of upgrades counts as not upgrading, since null is not equal to
    /// true.
    /// </summary>
    public bool Upgrading => building.Data.Upgrades?.Exists(static upgrade => !upgrade.Finished) == true;
    public bool Connected => building.Data.ConnectedToEntrance;

    public virtual bool AvoidContextMenuWhenHandled => false;
    public virtual Type ContextMenu => typeof(StoreContextMenu);

    public PinConfig MONEY_PIN => pins.Current;

    /// <summary>
    /// Blocks the counters and hides the menu button, but CollectMoney does not ask for it, so pins
    /// can still empty the till.
    /// </summary>
    private bool Closed => UnderConstruction || Upgrading;

    public bool Sells(StoreType type) => StoreTemplate.StoreTypes.Contains(type);

    public void PurchasePerformed() => RefreshMoneyPin();

    public void CollectMoney()
    {
        // A till below zero is left alone, because the command would set it to zero and wipe out
        // the shortfall.
        if (Money <= 0 || Owner is null) return;
        new CollectMoneyCommand(this).Execute();
        // The command changes only the money, so the pin would show the old amount until the next
        // update.
        RefreshMoneyPin();
    }

    public virtual IEnumerable<ContextMenuButtonConfig> GetButtonConfig()
    {
        if (Closed) yield break;
        yield return new()
        {
            Icon = Takings.Icon, ToolTip = Loca.Get("collect_money"), Priority = ButtonPriority,
            CurrentAmount = Takings.Whole(Money), MaxAmount = MoneyCap, ClickDelegate = _ => CollectMoney(),
        };
    }

    public virtual void CommitPinAction(PinConfig config)
    {
        // Either pin may be the one clicked, the filling or the full one, so both are accepted.
        if (pins.Contains(config)) CollectMoney();
    }

    public virtual void AdvanceSimulation(ParkState state) { }

    public virtual void UpdateSimulation()
    {
        RefreshMoneyPin();
        // The new state is stored in the same step as it is passed on, so the next update finds no
        // difference.
        if (actionSpotsBlocked != Closed) OccupyAllActionSpots(actionSpotsBlocked = Closed);
    }

    /// <summary>
    /// Raises the cap of this one store; the template keeps its own. The pin follows at the next
    /// refresh.
    /// </summary>
    public virtual void ApplyBonus(VOUpgradeBonusTemplate bonus) => StoreData.MoneyCap += bonus.AddedMoneyCap;

    public virtual void HandleDragOver(object? dragged)
    {
        if (dragged is CollectMoneyPin) CollectMoney();
    }

    protected override IActionSpot CreateActionSpot(SpotDefinition definition) =>
        new StoreActionSpot(this, definition, purchaseManager, PathManager);

    /// <summary>
    /// The pin calls the player only above a share of the cap: at a cap of 500 and a setting of 20,
    /// 100 coins are not enough but 101 are. It turns red by the same test that turns visitors away
    /// at the counter.
    /// </summary>
    private void RefreshMoneyPin() => 
        pins.Show(Money, MoneyCap, Money > MoneyCap / 100f * Const.Get("shop_show_pin_percentage"), isFull: !this.TakesOneMore());
}
