/*
 * Puts Config on the screen when Refresh is called; setting Config alone changes nothing there. A
 * hint with a lifetime doesn't hide itself at the end but publishes a HideHintMessage, and whoever
 * listens has to clear Config and refresh.
 */
using System.Collections;
using System.Numerics;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Guidance.Hints;

/// <summary>A hint: in the advisor's bubble, or in a window or popup, as in "popups/parts/hint".</summary>
public class HintViewModel : ViewModelBehavior
{
    private const string Shrunk = "...";
    private const float RoomForMenuButtons = 100;

    private Routine? expiry;
    private bool expanded = true, moved;

    public Text Text = null!;
    public Image Icon = null!;

    /// <summary>What makes way for menu buttons, and hops for attention.</summary>
    public Element? Layout;

    /// <summary>Without one, it is hidden.</summary>
    public HintConfig? Config { get; set; }

    public virtual void Refresh()
    {
        // The timer of the former hint would otherwise still run and could hide a newer one of the
        // same type.
        StopRoutine(expiry);
        Object.ActiveSelf = Config is not null;
        Icon.ShowIcon(Config?.Icon);
        Expand(Config is not { OpenSmall: true });
        if (Config is not { } hint) return;
        // Position moves only when the need for room changes: by -100 when buttons come, by 100
        // when they go, so repeated refreshes don't add up. Hiding leaves the shift, and moved
        // remembers it for the next hint.
        if (moved != hint.ShowMenuButtons) Layout?.Position += new Vector2(0, moved ? RoomForMenuButtons : -RoomForMenuButtons);
        moved = hint.ShowMenuButtons;
        if (hint.LifeTime > 0 && Object.Active) expiry = StartRoutine(WaitForSecondsAndHide(hint));
    }

    public void ShrinkBubble() => Expand(false);

    [Operation]
    public void TriggerBubbleShrink()
    {
        Expand(!expanded);
        Layout?.Hop();
    }

    protected override void Init()
    {
        base.Init();
        ListenTo<ShrinkHintBubbleMessage>(_ => ShrinkBubble());
    }

    /// <summary>
    /// Shrinking keeps the full text in Config, from which it comes back when expanded.
    /// </summary>
    private void Expand(bool wanted) => (expanded, Text.Content) = (wanted, wanted ? Config?.Text ?? "" : Shrunk);

    private IEnumerator WaitForSecondsAndHide(HintConfig hint)
    {
        yield return Wait.Seconds(hint.LifeTime);
        Bus.Publish(new HideHintMessage(this, hint.HintType));
    }
}
