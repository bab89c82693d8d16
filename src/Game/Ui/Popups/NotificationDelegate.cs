namespace Halvorn.Fennic.Ui.Popups;

/// <summary>Called with the popup that it concerns.</summary>
public delegate void NotificationDelegate(INotification notification);
