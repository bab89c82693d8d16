/*
 * Shows one line of a dialogue at a time. ShowSpeaker sets portrait and colours, Display then
 * starts the typing, and OnClick either completes the text or asks the view model for the next
 * line. The field for the shown speaker links these steps: it decides whether the portrait slides
 * in and whether Display leaves it visible, so ShowSpeaker has to come before Display.
 */
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Device;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Resources;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Kit.Texts;
using Halvorn.Fennic.Ui.Sprites;
using SkiaSharp;

namespace Halvorn.Fennic.Guidance.Dialogues;

/// <summary>A speaker's portrait, and beside it his words, which type themselves.</summary>
public class DialogueBubble : ViewModelBehavior
{
    /// <summary>Seconds for a letter.</summary>
    public const float TEXT_SPEED = 0.005f;

    /// <summary>Seconds after the last letter, when a hand shows how to go on.</summary>
    private const float Patience = 3;

    private const float Slide = 24, Tint = 0.12f, AroundSign = 120;

    private DialogueViewModel? owner;
    private IDialogueSpeaker? shown;
    private IDialogueText? line;
    private float waited;

    public SelfTypingText BubbleText = null!;
    public Image Speaker = null!;
    public SceneObject ContinueIcon = null!, Pointer = null!;

    /// <summary>The frame and its tip have the speaker's colour; the words stand on the overlay.</summary>
    public Panel BubbleBase = null!, BubbleArrow = null!, BubbleOverlay = null!;

    /// <summary>It looks to the left.</summary>
    public bool Mirrored { get; set; }

    /// <summary>
    /// A null speaker is allowed: the bubble then takes the advisor's colour and a white overlay
    /// tint, and the next Display hides the portrait.
    /// </summary>
    public void ShowSpeaker(IDialogueSpeaker? speaker)
    {
        Object.ActiveSelf = true;
        Speaker.ShowIcon(speaker?.Portrait);
        foreach (var sign in Speaker.Object.FindAllBelow<Spinner>()) sign.Edges = new(AroundSign, AroundSign);
        Speaker.Mirrored = Mirrored;
        var (colour, plate) = (speaker?.SpeakerColor ?? DialogueSpeakerConfig.AdvisorColor, Theme.Panels.Plate);
        BubbleBase.Style = plate with { Tone = plate.Tone with { Top = colour.Mix(SKColors.White, 0.3f), Bottom = colour } };
        BubbleArrow.Style = BubbleBase.Style with { Radius = Theme.Space.Tiny, Shadow = null };
        BubbleOverlay.Style = PanelStyle.Plain(Theme.Colours.Cream.Mix(speaker?.OverlayColor ?? SKColors.White, Tint), Theme.Radii.Card);
        // Only a change of speaker moves the portrait, so it stays still while one speaker goes
        // on. Y is 24 * (0 - 1.25) = -30 at share 0 and 24 * (1 - 1.25) = -6 at share 1.
        if (speaker is not null && speaker != shown)
            Theme.Motions.Open.Start(Speaker, share => Speaker.Position = Speaker.Position with { Y = Slide * (share - 1.25f) });
        shown = speaker;
    }

    public void Display(IDialogueText text, DialogueViewModel view)
    {
        (line, owner, waited, Object.ActiveSelf) = (text, view, 0, true);
        (ContinueIcon.ActiveSelf, Pointer.ActiveSelf) = (false, false);
        Speaker.Object.ActiveSelf = shown is not null;
        BubbleText.PausePerLetter = TEXT_SPEED;
        // The key in text_new wins if a text exists for it, otherwise the one in text is used.
        BubbleText.Content = Loca.Get(Loca.Exists(text.text_new) ? text.text_new : text.text);
        // On a device low on memory the text stands there at once instead of being typed.
        if (WWWResourceLoader.IsLowOnMemory(World.System<Preferences>())) BubbleText.FinishPage();
    }

    /// <summary>Shows the rest of the line, or else goes on to the next.</summary>
    public void OnClick()
    {
        if (!Object.Active) return;
        if (BubbleText.IsTyping)
        {
            BubbleText.FinishPage();
            return;
        }
        // With the speaker forgotten, the next Display hides the portrait unless ShowSpeaker is
        // called first, and even the same speaker would slide in anew.
        if (line is { hide_speaker_when_finished: true }) shown = null;
        owner?.ProgressDialogue(clicked: true);
    }

    public void Hide() => (Object.ActiveSelf, shown) = (false, null);

    protected override void OnAwake()
    {
        base.OnAwake();
        BubbleArrow.Transform.LocalAngles = new(0, 0, 45);
    }

    /// <summary>
    /// Time counts only once the typing is over: if a line types for 2 seconds, the icon appears
    /// then, and the hand 3 seconds later.
    /// </summary>
    protected override void OnUpdate(float seconds)
    {
        if (BubbleText.IsTyping) return;
        (ContinueIcon.ActiveSelf, Pointer.ActiveSelf) = (true, (waited += seconds) >= Patience);
    }
}
