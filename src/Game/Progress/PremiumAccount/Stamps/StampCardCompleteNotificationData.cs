using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Progress.PremiumAccount.Stamps;

/// <summary>A stamp card is full.</summary>
public sealed class StampCardCompleteNotificationData() : StandardNotificationData(true);
