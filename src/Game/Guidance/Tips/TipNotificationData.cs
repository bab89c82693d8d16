using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Guidance.Tips;

/// <summary>The tip that a <see cref="TipNotification"/> shows.</summary>
public class TipNotificationData : BaseNotificationData
{
    public required ITip Tip { get; set; }

    /// <summary>A tip waits until the player has put down what he holds.</summary>
    public override PopupFlag DefaultPopupsFlags => AdditionalFlags;

    public override WindowMode WindowMode => WindowMode.ShowOverlay;

    public override bool Equals(INotificationData other) => other is TipNotificationData data && data.Tip.Id == Tip.Id;
}
