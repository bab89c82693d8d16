namespace Halvorn.Fennic.Ui.Windows;

public enum NavigateAction
{
    Show = 0,
    Close = 1,
}
