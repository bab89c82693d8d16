namespace Halvorn.Fennic.Ui.Queue;

/// <summary>
/// Decides who takes the screen next: windows, popups, dialogues and the like. Those in its queue come one after another; those on its
/// stack make room for the one above them and come back when that one closes.
/// </summary>
public interface IUIManager
{
    /// <summary>Somebody from the queue has taken the screen.</summary>
    event EventHandler? OnNextUIShown;

    /// <summary>The player has a window before him, or one is about to come.</summary>
    bool HasWindow { get; }

    /// <summary>Something has left the screen, and the next one may come.</summary>
    /// <param name="uiElementType">Its class; without it, what came last.</param>
    void UIElementRemoved(Type? uiElementType = null);

    /// <summary>One more thing of this provider waits. If the player has asked for it, what is stacked makes way.</summary>
    void AddToQueue(IUIProvider provider, bool askedFor = false);

    /// <param name="provider">Whose thing it is.</param>
    /// <param name="uiElementType">Its class.</param>
    /// <param name="openCallback">Shows it, each time it is on top.</param>
    /// <param name="closeCallback">Takes it from the screen.</param>
    /// <param name="startNewStack">What was stacked before doesn't come back.</param>
    void AddToStackQueue(IUIProvider provider, Type uiElementType, Action? openCallback, Action closeCallback, bool startNewStack);

    /// <summary>Something has changed that may let the next one through.</summary>
    void ShowNext();

    /// <summary>Nothing of this provider waits any more, neither in the queue nor on the stack.</summary>
    void Withdraw(IUIProvider provider);
}
