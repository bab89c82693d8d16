using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Ui.Popups.Backend;

/// <summary>The plain popup for what the server has to tell: icon, title and text.</summary>
public class StandardBackendNotification : BackendNotification<BackendNotificationData>
{
    public Image Icon = null!, IconOverlay = null!;
    public Text SubTitle = null!;

    protected override void ProcessData(BackendNotificationData data)
    {
        SubTitle.Content = data.SubTitle ?? "";
        SubTitle.Object.ActiveSelf = SubTitle.Content != "";
        Icon.ShowIcon(data.Icon);
        IconOverlay.ShowIcon(data.IconOverlay);
    }
}
