namespace Halvorn.Fennic.Ui.Windows;

/// <summary>The base of windows that can be told what to show.</summary>
public abstract class BaseWindow<TWindowAction> : BaseWindow, IWindowActionProvider where TWindowAction : BaseWindowAction
{
    /// <summary>What it was told last.</summary>
    protected TWindowAction? WindowAction { get; private set; }

    public virtual void SetWindowAction(BaseWindowAction? windowAction)
    {
        WindowAction = (TWindowAction?)windowAction;
        if (IsOpen) OnWindowActionChanged();
    }

    /// <summary>It is to show something else while it is open.</summary>
    protected virtual void OnWindowActionChanged() { }
}
