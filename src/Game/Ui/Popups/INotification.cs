namespace Halvorn.Fennic.Ui.Popups;

/// <summary>A popup as others see it.</summary>
public interface INotification
{
    /// <summary>It waits for an answer.</summary>
    bool IsOpen { get; }

    /// <summary>Set by who shows it.</summary>
    PopupManager Manager { get; set; }

    /// <summary>What it shows.</summary>
    INotificationData? GetData();

    /// <summary>Says what it is to show. One that is in sight shows it at once.</summary>
    void SetData(INotificationData data);

    void AddButtons(IReadOnlyList<NotificationButton> added);

    void ClearButtons();

    /// <summary>Lets it grow into sight, and wait for an answer.</summary>
    void Open();

    /// <summary>Offers the first field to write in, or else the answer that leads on. All in it has to be alive by then.</summary>
    void TakeKeys();

    /// <summary>Begins to close it, as if the player had done it.</summary>
    void Close();
}
