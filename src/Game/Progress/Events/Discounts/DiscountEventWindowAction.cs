using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Progress.Events.Discounts;

/// <summary>The window is to show this event.</summary>
public sealed class DiscountEventWindowAction(DiscountEvent currentEvent) : BaseWindowAction
{
    public DiscountEvent CurrentEvent => currentEvent;
}
