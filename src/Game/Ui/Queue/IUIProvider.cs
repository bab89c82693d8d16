namespace Halvorn.Fennic.Ui.Queue;

/// <summary>Shows one kind of thing that wants the screen: windows, popups, dialogues. It keeps those that wait.</summary>
public interface IUIProvider
{
    /// <summary>It takes the screen from whatever has a lower one.</summary>
    int Priority { get; }

    /// <summary>Shows its next thing if there is one that may be shown now.</summary>
    /// <param name="index">Which of its places in the queue this was.</param>
    /// <param name="uiElementType">The class of what it shows.</param>
    /// <returns>False if it shows nothing.</returns>
    bool ShowNext(out int index, out Type? uiElementType);
}
