/*
 * Turns messages into the state of one HintViewModel, where a new hint replaces the one before. A
 * hint that comes during loading waits in pending until OnUpdate finds neither loading nor held
 * set; at other times it is shown at once, even while held is set.
 */
using Halvorn.Core.Application;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.Ui.Audio;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Loading;
using Halvorn.Fennic.Ui.Settings;
using Halvorn.Fennic.Ui.Sprites;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Guidance.Hints;

/// <summary>Shows the newest hint in the advisor's bubble. It listens also while a window hides that, so that none stays.</summary>
public sealed class HintsRenderer : ViewModelBehavior
{
    private const float Least = 200;

    /// <summary>
    /// Holds one hint only: a later one during the same loading takes its place.
    /// </summary>
    private HintConfig? pending;
    private bool held, loading;
    private float widest;

    public HintViewModel Hint { get; set; } = null!;

    /// <summary>The advisor's face beside her words.</summary>
    public Image Speaker { get; set; } = null!;

    /// <summary>Those of the player, which grow towards the hint with their numbers.</summary>
    public Element Balances { get; set; } = null!;

    private Element Bubble => Hint.Object.Find<Element>()!;

    protected override void Init()
    {
        base.Init();
        ListenTo<ShowHintMessage>(OnShowHint);
        ListenTo<HideHintMessage>(OnHideHint);
        // Opening something without the advisor holds a waiting hint back; closing, or opening
        // something with her, releases it.
        ListenTo<Navigate>(message => held = message is { Action: not NavigateAction.Close, ShowAdvisor: false });
        ListenTo<ShowLoadingScreenMessage>(_ => (loading, held) = (true, true));
        ListenTo<LoadingScreenHiddenMessage>(_ => (loading, held) = (false, false));
        ListenTo<AnimateHintMessage>(_ => OnAnimateHint());
        ListenTo<DeInitializeApplicationMessage>(_ => ShowHint(null));
        ListenTo<SettingsChangedMessage>(message =>
        {
            if (message.Settings.HideAdvisorHints) ShowHint(null);
        });
        held = true;
        // Read before EndBeforeBalances first narrows the bubble, as this is its upper limit. It
        // must not be below Least, or Math.Clamp throws.
        widest = Bubble.Size.X;
    }

    protected override void DeInit()
    {
        base.DeInit();
        loading = false;
    }

    protected override void OnUpdate(float seconds)
    {
        if (pending is not null && !loading && !held) ShowHint(pending);
        if (Hint.Object.Active) EndBeforeBalances();
    }

    private void EndBeforeBalances()
    {
        if (Bubble is not { Canvas: { } canvas } bubble) return;
        // With the balances at 700, the bubble at 100 and a space of 10, the room is 590; the
        // clamp then keeps it between Least and widest.
        var room = canvas.FromPixels(Balances.ToPixels(default)).X - Theme.Space.Small - bubble.Position.X;
        bubble.Size = bubble.Size with { X = Math.Clamp(room, Least, widest) };
    }

    private void OnShowHint(ShowHintMessage message)
    {
        // With hints switched off a hint is dropped, not kept for later.
        if (Services.GetService<ISettingsManager>().Settings.HideAdvisorHints) return;
        if (loading) pending = message.Config;
        else ShowHint(message.Config);
    }

    private void OnHideHint(HideHintMessage message)
    {
        // The waiting hint and the shown one are checked apart, since either may be of this type;
        // hints of other types stay.
        if (pending?.HintType == message.HintType) pending = null;
        if (Hint.Config?.HintType != message.HintType) return;
        Hint.Config = null;
        Hint.Refresh();
    }

    private void OnAnimateHint()
    {
        // The sound comes even when no hint is there to hop.
        if (Hint.Object.Active) Hint.Layout?.Hop();
        Services.GetService<ISoundManager>().PlaySound("click_fail");
    }

    /// <summary>
    /// Null hides the bubble, and as pending is cleared in any case, no older hint can follow.
    /// </summary>
    private void ShowHint(HintConfig? hint)
    {
        (Hint.Config, pending) = (hint, null);
        Hint.Refresh();
        if (hint is not null) Speaker.ShowIcon(Icons.ADVISOR_SMALL);
    }
}
