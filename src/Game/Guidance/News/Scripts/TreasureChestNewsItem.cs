/*
 * Claims a full chest at a click, hides its row and then calls
 * TreasureChestNewsWidget.RefreshChestNews; setting Data decides whether the row is there at all.
 */
using Halvorn.Engine.Layout;
using Halvorn.Fennic.Features.TreasureChests;
using Halvorn.Fennic.Guidance.News.Widget;
using Halvorn.Fennic.Ui.Kit;

namespace Halvorn.Fennic.Guidance.News.Scripts;

/// <summary>A treasure chest that can be opened.</summary>
public sealed class TreasureChestNewsItem : ViewModelBehavior
{
    /// <summary>None hides it.</summary>
    public TreasureChestModule? Data { get; set => Object.ActiveSelf = (field = value) is not null; }

    [Operation]
    public void Collect()
    {
        // A click without a chest, or on one that isn't full, changes nothing.
        if (Data is not { IsFull: true } chest) return;
        chest.ClaimTreasure();
        Object.ShowNews(false);
        Object.Call(nameof(TreasureChestNewsWidget.RefreshChestNews));
    }
}
