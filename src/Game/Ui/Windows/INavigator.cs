namespace Halvorn.Fennic.Ui.Windows;

/// <summary>Shows the windows, one at a time.</summary>
public interface INavigator
{
    /// <summary>The window on the screen, or else the one that waits for its turn.</summary>
    Navigate? CurrentNavigate { get; }
}
