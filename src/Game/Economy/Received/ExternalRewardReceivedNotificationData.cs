using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Economy.Received;

/// <summary>What has reached the player from outside the park.</summary>
public sealed class ExternalRewardReceivedNotificationData : BaseNotificationData
{
    public required IExternalRewardData ExternalRewardData { get; init; }

    public override PopupFlag DefaultPopupsFlags => AdditionalFlags;
    public override WindowMode WindowMode => WindowMode.ShowOverlay | WindowMode.ShowBalance;

    /// <summary>Two of a kind are two presents.</summary>
    public override bool Equals(INotificationData other) =>
        other is ExternalRewardReceivedNotificationData same && same.ExternalRewardData == ExternalRewardData;
}
