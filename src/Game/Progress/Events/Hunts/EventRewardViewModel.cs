using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Progress.Actions;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Kit.Amounts;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Progress.Events.Hunts;

/// <summary>A reward that the currency of an event buys: how much is still missing, and how often the player has it.</summary>
public sealed class EventRewardViewModel : ViewModelBehavior
{
    private bool buyable = true;

    public ActionViewModel Action = null!;
    public ProgressBar PriceProgress = null!;
    public Button PriceButton = null!;
    public Text BuyLimit = null!;

    /// <summary>None hides it.</summary>
    public VOEventRewardTemplate? Reward { get; set; }

    public void Refresh(ICurrencyCollectionEvent? hunt, long balance, long bought)
    {
        (Object.ActiveSelf, buyable) = (Reward is not null, true);
        if (Reward is not { } reward) return;
        Action.Action = reward.First;
        if (!string.IsNullOrEmpty(reward.SkinOverride)) Action.Icon.ShowIcon(reward.SkinOverride);
        (PriceButton.Label, PriceButton.Icon) = (StringUtils.FormatNumber(reward.Price), hunt?.GetIcon()?.Name ?? "");
        PriceButton.Style = balance >= reward.Price && bought < reward.BuyLimit ? Theme.Tones.Green : Theme.Tones.Cream;
        BuyLimit.Content = $"{bought}/{reward.BuyLimit}";
        PriceProgress.UpdateCurrentAndMaxAmount(Math.Min(balance, reward.Price), reward.Price);
    }

    [Operation]
    public void OnClick()
    {
        if (buyable) Object.Call(nameof(DecoEventWindow.RewardClicked), this);
        else Object.Call(nameof(DecoEventWindow.ShowErrorMessage));
    }

    /// <summary>The server has told of no purchases of it, so none can be counted.</summary>
    public void PreventBuying() => buyable = false;
}
