/*
 * Bind ties one DialoguePlayer to the two bubbles, and its events then drive them: a new line
 * shows on its own side and hides the other, and the stop clears the screen and lets go of the
 * player. Clicks on the area go to the speaking bubble, while ProgressDialogue and OnSkipDialogue
 * act on the player itself. The player field is set only while the handlers are subscribed.
 */
using Halvorn.Engine.Layout;
using Halvorn.Engine.Logging;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Ui.Kit;

namespace Halvorn.Fennic.Guidance.Dialogues;

/// <summary>Shows the running dialogue in a bubble at the left or at the right. A click anywhere goes on.</summary>
public class DialogueViewModel : ViewModelBehavior
{
    private DialoguePlayer? player;

    /// <summary>Lies over the whole screen, and holds all else.</summary>
    public SceneObject ClickArea = null!;

    public DialogueBubble LeftDialogueBubble = null!, RightDialogueBubble = null!;

    public bool IsPlaying => player is not null && Speaking.Object.ActiveSelf;

    /// <summary>
    /// With neither bubble active this is the left one, whose inactive object makes IsPlaying
    /// false.
    /// </summary>
    private DialogueBubble Speaking => RightDialogueBubble.Object.ActiveSelf ? RightDialogueBubble : LeftDialogueBubble;

    public void Bind(DialoguePlayer next)
    {
        // Without this, an earlier player could still move the bubbles, and binding the same one
        // twice would handle each event twice.
        Unbind();
        player = next;
        player.OnNewTextStarted += OnNewTextStarted;
        player.OnSpeakerChanged += OnSpeakerChanged;
        player.OnDialogueStopped += OnDialogueStopped;
        ClickArea.ActiveSelf = true;
    }

    [Operation]
    public void OnClick() => Speaking.OnClick();

    public void ProgressDialogue(bool clicked = false)
    {
        Log.Info("[dialogues] ProgressDialogue");
        // Only a plain false, nothing further to show, stops the dialogue; without a player the
        // result is null and nothing happens.
        if (player?.ProgressDialogue(playSound: clicked) == false) player.StopDialogue();
    }

    [Operation]
    public void OnSkipDialogue()
    {
        Log.Info("[dialogues] OnSkipDialogue");
        player?.StopDialogue();
    }

    /// <summary>Takes the bubbles from the screen.</summary>
    public void StopDialogue()
    {
        LeftDialogueBubble.Hide();
        RightDialogueBubble.Hide();
        ClickArea.ActiveSelf = false;
    }

    protected override void DeInit()
    {
        base.DeInit();
        Unbind();
    }

    private DialogueBubble BubbleAt(SpeakerPosition side) => side == SpeakerPosition.right ? RightDialogueBubble : LeftDialogueBubble;

    private void OnSpeakerChanged(IDialogueSpeaker? speaker, SpeakerPosition position) => BubbleAt(position).ShowSpeaker(speaker);

    private void OnNewTextStarted(IDialogueText line)
    {
        Log.Info("[dialogues] OnNewDialogueStarted");
        (line.position == SpeakerPosition.right ? LeftDialogueBubble : RightDialogueBubble).Hide();
        BubbleAt(line.position).Display(line, this);
    }

    private void OnDialogueStopped(IDialogueTemplate dialogue)
    {
        StopDialogue();
        Unbind();
    }

    private void Unbind()
    {
        // DeInit may come after the dialogue has already stopped, so a second call has to do
        // nothing.
        if (player is null) return;
        player.OnNewTextStarted -= OnNewTextStarted;
        player.OnSpeakerChanged -= OnSpeakerChanged;
        player.OnDialogueStopped -= OnDialogueStopped;
        player = null;
    }
}
