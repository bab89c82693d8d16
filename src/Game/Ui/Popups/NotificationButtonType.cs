namespace Halvorn.Fennic.Ui.Popups;

/// <summary>How a button of a popup looks.</summary>
public enum NotificationButtonType
{
    Standard = 0,
    Positive = 1,
    Negative = 2,
}
