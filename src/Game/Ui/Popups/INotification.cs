namespace Halvorn.Fennic.Ui.Popups;

/// <summary>A popup on the screen.</summary>
public interface INotification
{
    bool IsOpen { get; }

    INotificationData? GetData();

    void Close();
}
