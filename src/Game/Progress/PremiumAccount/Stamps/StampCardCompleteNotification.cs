using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Progress.PremiumAccount.Stamps;

/// <summary>Celebrates a full stamp card, and leads back to the premium account.</summary>
public sealed class StampCardCompleteNotification : AbstractNotification<StampCardCompleteNotificationData>
{
    public override void Close()
    {
        if (!IsOpen) return;
        base.Close();
        Services.GetService<IPremiumAccountManager>().ShowMainWindow();
    }
}
