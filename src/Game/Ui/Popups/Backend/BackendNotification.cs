using Halvorn.Core.Service;

namespace Halvorn.Fennic.Ui.Popups.Backend;

/// <summary>The base of popups that the server has asked for. It is told once the player has closed one.</summary>
public abstract class BackendNotification<T> : AbstractNotification<T> where T : BackendNotificationData
{
    public override void Close()
    {
        if (IsOpen) SetFetched();
        base.Close();
    }

    protected virtual void SetFetched() => ServiceLocator.GetService<IBackendNotificationManager>().SetNotificationFetched(Data.Id);
}
