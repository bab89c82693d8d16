using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Features.Debris;

/// <summary>The offer to clear debris at once. Its prices are that of one and that of all.</summary>
public class InstantCleanAllDebrisNotificationData() : StandardNotificationData(checkForSufficientBalance: false)
{
    /// <summary>All together cost less than one by one.</summary>
    public bool ShowDiscountPercent { get; set; }
}
