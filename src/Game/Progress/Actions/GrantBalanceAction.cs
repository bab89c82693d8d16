/*
 * Grants one currency through the balance provider and shows it as a reward. Grant receives the
 * amount to book, while texts use Total and the flight effect uses Granted. Currency decides the
 * icon, the name, the rarity and the place on the screen to which the icons fly.
 */
using System.Numerics;
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Economy;
using Halvorn.Fennic.Progress.Events.Hud;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.Items;
using Halvorn.Fennic.Ui.Hud;

namespace Halvorn.Fennic.Progress.Actions;

/// <summary>Gives the player an amount of a currency.</summary>
public class GrantBalanceAction : GrowingRewardAction, IBalanceAction, IStackableAction
{
    public Currency Currency { get; set; }

    public override ActionSortValue SortValue => ActionSortValue.Balance;

    /// <summary>
    /// Amounts may differ, but two currencies never match.
    /// </summary>
    public bool Matches(IStackableAction other) => other is GrantBalanceAction balance && balance.Currency == Currency;

    public override string GetIconName() => Currency.IconName;

    public override string GetName() => Currency.DisplayName;

    public override string GetAmountWithName() => Currency.Counted(Total);

    public override string GetDescription() => Loca.Get("balance_action_text", "currency", GetName(), "amount", GetAmountText());

    public override ProductRarity GetRarity() => Currency == Currency.Premium ? ProductRarity.Legendary : ProductRarity.Common;

    public override bool PlayExecuteEffect(Vector2 startPosition)
    {
        // Currencies with a place of their own fly there under their own icon; the rest, by the
        // last arm, fly as the default currency to the default balance. A new currency therefore
        // needs its own arm to show its own icon in flight.
        var (flying, target) = Currency switch
        {
            Currency.Fuel => (Currency, MenuButtons.WAREHOUSE_DROP_LOCATION),
            Currency.Dust => (Currency, MenuButtons.PARTS_DROP_LOCATION),
            Currency.Friend_point => (Currency, MenuButtons.FRIENDS_DROP_LOCATION),
            Currency.Event => (Currency, CurrencyEventButton.EVENT_DROP_LOCATION),
            Currency.Premium or Currency.Season_pass => (Currency, BalanceWidget.GetDropLocationForCurrency(Currency)),
            _ => (Currency.Default, BalanceWidget.DEFAULT_DROP_LOCATION),
        };
        return Fly(flying.IconName, startPosition, target, Granted);
    }

    /// <summary>
    /// Books a change with a single entry, so other currencies aren't mentioned in it.
    /// </summary>
    protected override void Grant(int amount) => ServiceLocator.GetService<IBalanceProvider>().UpdateBalance(new() { [Currency] = amount });
}
