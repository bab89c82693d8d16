using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Features.Shop.Browsing;

namespace Halvorn.Fennic.Progress.Events.CurrencyOffers;

/// <summary>A small card of something that an event gives, with how many are still to be had.</summary>
public class EventItemPreviewViewModel : ShopBaseViewModel
{
    public SceneObject EmptyState = null!, FilledState = null!, CompleteCheck = null!, CountNode = null!;
    public Text Count = null!;

    public override void Refresh()
    {
        base.Refresh();
        (FilledState.ActiveSelf, EmptyState.ActiveSelf) = (Item is not null, Item is null);
    }

    /// <param name="count">0 for one of which the player has all.</param>
    public void SetCount(int count)
    {
        (CountNode.ActiveSelf, CompleteCheck.ActiveSelf) = (count != 0, count == 0);
        Count.Content = $"{count}x";
    }

    protected override IEnumerable<IBasePrice> GetPrices() => Item?.Price is { } price ? [price] : [];
}
