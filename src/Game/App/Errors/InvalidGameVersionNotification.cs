using Halvorn.Engine.Device;
using Halvorn.Fennic.App.Start;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.App.Errors;

/// <summary>The popup for a game that is too old for its server. It leads to where the new one is.</summary>
public sealed class InvalidGameVersionNotification : AbstractNotification<ErrorNotificationData>
{
    public override void Close()
    {
        if (IsOpen) OpenStore();
        base.Close();
    }

    public void OpenStore()
    {
        if (Services.GetService<IConfigDataProvider>().ConfigData.StorePage is { Length: > 0 } page) World.System<Browser>().Open(page);
    }
}
