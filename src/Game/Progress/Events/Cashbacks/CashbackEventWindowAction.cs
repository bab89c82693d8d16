using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Progress.Events.Cashbacks;

/// <summary>The window is to show this event.</summary>
/// <param name="currentThreshold">What the player has reached; none if he has spent too little.</param>
public sealed class CashbackEventWindowAction(CashbackEvent currentEvent, VOCashbackThreshold? currentThreshold) : BaseWindowAction
{
    public CashbackEvent CurrentEvent => currentEvent;
    public VOCashbackThreshold? CurrentThreshold => currentThreshold;
}
