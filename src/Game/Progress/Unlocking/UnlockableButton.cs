using System.Collections;
using Halvorn.Core.Input;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;
using Halvorn.Engine.Tweening;
using Halvorn.Fennic.Guidance.ToolTips;
using Halvorn.Fennic.Ui.Hud;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Queue;

namespace Halvorn.Fennic.Progress.Unlocking;

/// <summary>
/// Keeps the control of its object grey, under a lock, until a feature opens; a click or the tooltip says what it waits for. When the
/// feature opens, the menu unfolds and the lock springs off, as soon as nothing else is on the screen.
/// </summary>
public class UnlockableButton : UnlockableGameObject, IUIProvider, ITextToolTipProvider
{
    private const float Swelling = 0.25f, SwellingTime = 0.8f, ImpulseTime = 1.5f;

    private IUIManager? queue;
    private Routine? unlocking;
    private SceneObject? hand;
    private bool hasTurn;

    public Control Button { get => field ??= Object.Find<Control>()!; set; }

    /// <summary>A lock on the button's corner, unless the file names another.</summary>
    public SceneObject? LockImage { get; set; }

    /// <summary>Plays on the button when it opens: a file of "effects/interface", or empty.</summary>
    public string ImpulseEffect { get; set; } = "UnlockImpulse";

    /// <summary>Points at the button from then on, until it is clicked: such a file too.</summary>
    public string TutorialHand { get; set; } = "";

    public virtual int Priority => 1;

    public virtual string? ToolTipTitle => Unlocked ? Trigger?.Title : FeatureLocks.Title;

    public virtual string? ToolTipText => Unlocked ? Trigger?.Text : FeatureLocks.TextFor(Feature);

    private TextToolTipTrigger? Trigger => Object.Find<TextToolTipTrigger>();

    public virtual bool ShowNext(out int index, out Type? uiElementType)
    {
        (index, uiElementType) = (0, GetType());
        return hasTurn = FreeMoment.IsFree;
    }

    [Operation]
    public virtual void ShowLockedPopup() => ShowText(Button switch
    {
        MenuItem item => item.Icon,
        IconButton round => round.Icon,
        _ => "lock",
    });

    [Operation]
    public void OnButtonClicked()
    {
        hand?.Destroy();
        hand = null;
    }

    public override void StopFollowing()
    {
        base.StopFollowing();
        LeaveQueue();
    }

    protected void ShowText(string icon) =>
        ServiceLocator.GetService<IMessageBus>().Show(new ShowTextMessage(this, ToolTipText ?? "", ToolTipTitle ?? "", icon));

    protected override void OnUnlockedSet(bool unlocked, bool initial)
    {
        if (!unlocked) LeaveQueue();
        else if (!initial) unlocking ??= ServiceLocator.GetService<ICoroutineStarter>().StartCoroutine(Unlock());
        ShowLock(!unlocked || unlocking is not null);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        if (Trigger is null) Object.Add<TextToolTipTrigger>();
        Button.Clicked += OnButtonClicked;
        Button.ClickedInVain += () =>
        {
            if (!Unlocked) ShowLockedPopup();
        };
    }

    private void ShowLock(bool locked)
    {
        if (locked) LockImage ??= Create("Lock");
        Button.Interactable = !locked;
        LockImage?.ActiveSelf = locked;
    }

    private IEnumerator Unlock()
    {
        // It joins the queue only when it can play at once: while it has its turn, all popups wait.
        yield return Wait.Until(static () => MenuButtons.Instance is { Running: true });
        queue = ServiceLocator.GetService<IUIManager>();
        queue.AddToQueue(this);
        yield return Wait.Until(() => hasTurn);
        if (MenuButtons.Instance is { Running: true } menu)
        {
            var unfolded = false;
            menu.ToggleButtons(true, () => unfolded = true);
            yield return Wait.Until(() => unfolded || !menu.Running);
        }
        unlocking = null;
        PlayUnlockEffects();
        LeaveQueue();
    }

    private void PlayUnlockEffects()
    {
        ShowLock(false);
        World.System<CanvasStage>().Play("level_up");
        var tweens = World.System<Tweens>();
        tweens.Start(Button, SwellingTime, share => Button.Zoom = 1 + Swelling * share).Ease(Easing.Punch).OnDone(() => Button.Zoom = 1);
        if (Create(ImpulseEffect) is { } impulse)
        {
            var stars = impulse.Find<Element>()!;
            tweens.Start(impulse, ImpulseTime, share => stars.Alpha = 1 - share).Ease(Easing.InCubic).OnDone(impulse.Destroy);
        }
        hand ??= Create(TutorialHand);
    }

    /// <summary>However the unlocking ends, the others get their turn.</summary>
    private void LeaveQueue()
    {
        unlocking?.Stop();
        queue?.Withdraw(this);
        var hadTurn = hasTurn;
        (unlocking, hasTurn) = (null, false);
        if (hadTurn) queue?.UIElementRemoved(GetType());
    }

    private SceneObject? Create(string effect) => effect == "" ? null : Template.Load($"effects/interface/{effect}").Create(Object);
}
