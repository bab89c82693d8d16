using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Integrations.Rating;

/// <summary>The title is all that there is to say.</summary>
public sealed class RatingNotificationData : BaseNotificationData
{
    public override PopupFlag DefaultPopupsFlags => AdditionalFlags;
    public override WindowMode WindowMode => WindowMode.ShowOverlay;
}
