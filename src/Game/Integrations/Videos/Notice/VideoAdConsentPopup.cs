/*
 * Fills the window with the given texts and passes the player's choice to one of two callbacks,
 * then closes and destroys itself.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.Integrations.Videos.Notice;

/// <summary>Asks before the first video. It stands in front of the game's popups, and waits for none of them.</summary>
public sealed class VideoAdConsentPopup : Component
{
    public Window Frame = null!;
    public Text TxtDescription = null!;
    public Button BtnAccept = null!;

    private VideoAdConsentPopupData? unanswered;

    public void Init(VideoAdConsentPopupData data)
    {
        (unanswered, Frame.Title, TxtDescription.Content, BtnAccept.Label) = (data, data.Header, data.Description, data.ButtonText);
        // Without a font the text keeps the style it has.
        if (data.Font is { } font) TxtDescription.Style = font;
        Frame.Appear();
    }

    [Operation]
    public void OnAcceptClicked() => Answer(unanswered?.OnClickAccept);

    [Operation]
    public void OnCloseClicked() => Answer(unanswered?.OnClickDecline);

    private void Answer(Action? answer)
    {
        // Stops a second click while the window vanishes, since the data is gone after the first
        // answer.
        if (answer is null) return;

        unanswered = null;
        answer();
        Frame.Vanish(() => Object.Destroy());
    }
}
