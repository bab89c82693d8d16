/*
 * Shows one message and decides when its report button is there. Show fills the row and resets the
 * button, so a row used again keeps nothing of the message before. A click on a friend's message
 * reveals the button, and OnUpdate hides it after a left press elsewhere. Reporting locks it until
 * a ReportContentMessage comes.
 */
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Input;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Ui.Kit;

namespace Halvorn.Fennic.Social.Friends.Messages;

/// <summary>One message, in a bubble on the side of whoever wrote it. The player can report what others write.</summary>
public sealed class FriendMessageViewModel : ViewModelBehavior
{
    private IFriendMessage? friendMessage;
    private bool isFriend;

    public Text Text = null!, Date = null!;
    public Element Bubble = null!;
    public SceneObject FriendBubble = null!, OwnBubble = null!;

    /// <summary>Comes when the player clicks on the message, and goes when he clicks elsewhere.</summary>
    public Button ReportBtn = null!;

    public void Show(IFriendMessage message, bool isFriend, bool showDate)
    {
        (friendMessage, this.isFriend) = (message, isFriend);
        Text.Content = message.Message;
        Date.Content = DateUtils.LocalDateOnlyString(message.Created);
        Date.Object.ActiveSelf = showDate;
        (FriendBubble.ActiveSelf, OwnBubble.ActiveSelf) = (isFriend, !isFriend);
        Bubble.Align = isFriend ? Spot.Left : Spot.Right;
        (ReportBtn.Interactable, ReportBtn.Object.ActiveSelf) = (true, false);
    }

    /// <summary>
    /// On the player's own message this sets false, so the button stays away.
    /// </summary>
    [Operation]
    public void OnClick() => ReportBtn.Object.ActiveSelf = isFriend;

    [Operation]
    public void OnReport()
    {
        // Locked before the report goes out, so that a second click can't send it again while the
        // answer is awaited.
        ReportBtn.Interactable = false;
        // Show must have run before, since the id comes from the message it stored.
        Services.GetService<IUserManager>().ReportContent(UserManager.ReportUserMsg, friendMessage!.Id);
    }

    protected override void Init()
    {
        base.Init();
        ListenTo<ReportContentMessage>(_ => ReportBtn.Interactable = true);
    }

    protected override void OnUpdate(float seconds)
    {
        var input = World.System<InputState>();
        if (!ReportBtn.Object.ActiveSelf || !input.Pressed(PointerButton.Left)) return;
        // A press on the button or elsewhere in this row finds this same view model, so the button
        // stays to take the click. Another row, or nothing under the pointer, hides it.
        if (World.System<CanvasStage>().At(input.Position)?.FindAbove<FriendMessageViewModel>() != this) ReportBtn.Object.ActiveSelf = false;
    }
}
