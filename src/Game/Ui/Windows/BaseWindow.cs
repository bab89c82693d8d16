using System.Collections;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Tweening;
using Halvorn.Fennic.Input.ContextMenus;
using Halvorn.Fennic.Ui.Kit;

namespace Halvorn.Fennic.Ui.Windows;

/// <summary>
/// The base of all windows. Its layout is the content file "windows/" with its own name, whose first window is the frame. It is opened by
/// a <see cref="Navigate"/>; the close button and the key Escape call <see cref="OnCloseClicked"/>, also for a bar without a frame.
/// </summary>
public abstract class BaseWindow : ViewModelBehavior, ICancelTarget
{
    private const float Swelling = 0.05f, SwellingTime = 0.75f;

    private bool closing;

    /// <summary>Things that swell for a moment each time the window opens.</summary>
    public List<SceneObject> OpenScaleEffectObjects { get; } = [];

    /// <summary>It grows into sight the next time; otherwise it is there at once.</summary>
    public bool Animate { get; set; } = true;

    /// <summary>Off as long as the player has to finish something in it first.</summary>
    public bool MayClose
    {
        get;
        set
        {
            field = value;
            Frame?.Closable = value;
        }
    } = true;

    /// <summary>Ordinary popups wait until it has closed.</summary>
    public bool PreventPopups { get; set; }

    /// <summary>The player finds it as he has left it, however many others he opens meanwhile in this park.</summary>
    public virtual bool IsKept => false;

    /// <summary>It has opened, and nobody has closed it yet.</summary>
    public bool IsOpen { get; private set; }

    protected Window? Frame { get; private set; }

    /// <summary>Otherwise it looks first whether it has anything to show, and lets its frame appear itself.</summary>
    protected virtual bool AppearsAtOnce => true;

    /// <summary>Begins to close it. Windows that ask first, or go back a page, do it here.</summary>
    [Operation]
    public virtual void OnCloseClicked()
    {
        if (closing || !MayClose || !Object.Active) return;
        (closing, IsOpen) = (true, false);
        if (Frame is null) OnClosed();
        else Frame.Vanish(OnClosed);
    }

    /// <summary>The player has pressed Escape.</summary>
    public void OnCancel()
    {
        if (MayClose) OnCloseClicked();
    }

    /// <summary>It is out of sight.</summary>
    public virtual void OnClosed() => Bus.Publish(new Navigate(this, GetType(), NavigateAction.Close));

    /// <summary>It stays after all, although it may have faded already.</summary>
    internal void Stay()
    {
        if (!closing) return;
        (closing, IsOpen) = (false, true);
        Frame?.Appear();
    }

    /// <summary>Lets parts of it appear one after the other. To paint them all at once would take long enough to be noticed.</summary>
    protected void AppearInTurn(IEnumerable<SceneObject> parts)
    {
        List<Element> waiting = [.. parts.Select(static part => part.Find<Element>()!)];
        foreach (var part in waiting) part.Alpha = 0;
        StartRoutine(Appear());

        IEnumerator Appear()
        {
            yield return null;
            foreach (var part in waiting)
            {
                yield return null;
                part.Alpha = 1;
            }
        }
    }

    protected override void OnAwake()
    {
        base.OnAwake();
        Frame = Object.FindBelow<Window>(hidden: true);
        Frame?.Closed += OnCloseClicked;
    }

    protected override void Init()
    {
        base.Init();
        if (AppearsAtOnce) Frame?.Appear(Animate);
        else Frame?.Alpha = 0;
        if (Frame is { Modal: true }) ListenTo<ShowContextMenuMessage>(MakeRoom);
    }

    /// <summary>The player has clicked on something in the park, and its menu has opened behind this.</summary>
    protected virtual void MakeRoom(ShowContextMenuMessage opened) => OnCloseClicked();

    protected override void LateInit()
    {
        base.LateInit();
        if (closing) return;
        IsOpen = true;
        Bus.Publish(new WindowOpenedMessage(this, GetType()));
        foreach (var thing in OpenScaleEffectObjects) Swell(thing);
    }

    protected override void DeInit()
    {
        base.DeInit();
        (closing, IsOpen) = (false, false);
    }

    private static void Swell(SceneObject thing)
    {
        thing.CancelTweens();
        thing.World.System<Tweens>()
            .Start(thing, SwellingTime, share => thing.Transform.LocalScale = new(1, 1 + Swelling * share, 1))
            .Ease(Easing.Punch);
    }
}
