namespace Halvorn.Fennic.Ui.Windows;

/// <summary>What is to become of a window.</summary>
public enum NavigateAction
{
    Show = 0,
    Close = 1,
}
