/*
 * Shows how the deletion ended and, once closed, runs the callback that SetUp must have stored
 * before.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;

namespace Marvet.Services.AccountDeletion;

/// <summary>Says whether the account is gone.</summary>
public sealed class UserAccountDeletionResultPopup : Component
{
    private Action close = null!;

    public Text Description = null!;

    internal void SetUp(string header, string description, Action onClose)
    {
        close = onClose;
        (Object.Find<Window>()!.Title, Description.Content) = (header, description);
    }

    /// <summary>
    /// Removes nothing itself: taking the canvas away is left to the callback.
    /// </summary>
    [Operation]
    public void OnClosed() => close();
}
