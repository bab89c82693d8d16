namespace Halvorn.Fennic.Ui.Windows;

/// <summary>A window that can be told what to show.</summary>
public interface IWindowActionProvider
{
    void SetWindowAction(BaseWindowAction? windowAction);
}
