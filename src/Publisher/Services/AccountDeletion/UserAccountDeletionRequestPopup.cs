/*
 * Keeps the deletion button locked until the box is ticked, and passes the player's choice to the
 * callbacks from SetUp, which must run first since both are null until then.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;

namespace Marvet.Services.AccountDeletion;

/// <summary>Asks whether the account is really to be deleted.</summary>
public sealed class UserAccountDeletionRequestPopup : Component
{
    private Action accept = null!, decline = null!;

    public Text Description = null!;
    public CheckBox Confirmation = null!;
    public Button Ok = null!;

    internal void SetUp(string header, string description, string confirmation, string button, Action onClickAccept, Action onClickDecline)
    {
        (accept, decline) = (onClickAccept, onClickDecline);
        (Object.Find<Window>()!.Title, Description.Content, Confirmation.Label, Ok.Label) = (header, description, confirmation, button);
        // Matches the button to the box at once, not only after the first click.
        OnConfirmationChanged();
    }

    [Operation]
    public void OnConfirmationChanged() => Ok.Interactable = Confirmation.On;

    [Operation]
    public void OnOkClicked()
    {
        // Only this popup goes afterwards; the canvas stays for the result.
        accept();
        Object.Destroy();
    }

    [Operation]
    public void OnClosed() => decline();
}
