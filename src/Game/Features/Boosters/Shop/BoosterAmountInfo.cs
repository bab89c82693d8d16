/*
 * Adds up the openable packs of the current park's offer and writes the sum on the menu button. A
 * change of packs or products counts anew; a change of the lock only shows the last sum again.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Progress.Unlocking;
using Halvorn.Fennic.Ui.Kit;

namespace Halvorn.Fennic.Features.Boosters.Shop;

/// <summary>Counts on the button of the menu how many packs can be opened, unless it is locked.</summary>
public sealed class BoosterAmountInfo : ViewModelBehavior
{
    private const int Most = 99;

    private int amount;

    private MenuItem Item => Object.Find<MenuItem>()!;
    private UnlockableButton? UnlockableButton => Object.Find<UnlockableButton>();

    protected override void OnAwake()
    {
        base.OnAwake();
        UnlockableButton?.OnLockedStateChanged += Show;
    }

    protected override void Init()
    {
        base.Init();
        ListenTo<BoosterAmountChangedMessage>(_ => Count());
        ListenTo<ProductsChangedMessage>(_ => Count());
        Count();
    }

    /// <summary>In other players' parks it stays as it was.</summary>
    private void Count()
    {
        if (!Services.GetService<IInstanceManager>().IsOwn) return;
        var boosters = Services.GetService<IBoosterManager>();
        // Kinds without a price are left out, as they are in the shop window.
        amount = boosters.AvailableTemplates.Where(static template => template.Prices.Count > 0).Sum(boosters.GetOpenableAmount);
        Show();
    }

    /// <summary>
    /// Nothing is shown for zero or while locked; a button without a lock counts as open. 99
    /// appears as it is, 100 as "99+".
    /// </summary>
    private void Show() => Item.News = amount == 0 || UnlockableButton is { Unlocked: false } ? null : amount > Most ? $"{Most}+" : $"{amount}";
}
