namespace Halvorn.Fennic.Ui.Popups;

/// <summary>Which popup comes first: the higher one.</summary>
public enum PopupPriority
{
    PRIORITY_LOW = 70,
    PRIORITY_NORMAL = 80,
    PRIORITY_PAYMENT = 90,
    PRIORITY_ERROR = 100,
}
