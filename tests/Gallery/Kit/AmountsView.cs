/*
 * Passes the amount chosen in the pager on to the bars and the price, and adds it to the stock
 * when the player buys.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Kit.Amounts;

namespace Halvorn.Gallery.Kit;

/// <summary>Fills the bars as far as the player says.</summary>
public sealed class AmountsView : ViewModelBehavior
{
    private const int Most = 40;

    public List<ProgressBar> Bars = [];
    public AmountPager Wanted = null!;
    public AmountLabel Stock = null!;
    public PriceButton Buy = null!;

    protected override void Init() => Wanted.Init(1, Most, 12);

    [Operation]
    public void OnWantedChanged(int amount)
    {
        foreach (var bar in Bars) bar.UpdateCurrentAndMaxAmount(amount, Most);
        // Each piece costs 25, so 12 pieces show 300.
        Buy.Amount = $"{amount * 25}";
    }

    [Operation]
    public void OnBuyClicked()
    {
        // The maximum is set before the amount grows, so the label already has its limit.
        Stock.MaxAmount = Most;
        Stock.CurrentAmount += Wanted.CurrentAmount;
        Stock.Hop();
    }
}
