using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.App.Portal;

/// <summary>What the login window is for.</summary>
public sealed class PortalLoginNotificationData : BaseNotificationData
{
    /// <summary>The player has no portal account yet.</summary>
    public bool RegisterNewAccount { get; init; }

    public override WindowMode WindowMode => WindowMode.ShowOverlay;
}
