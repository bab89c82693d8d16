using System.Numerics;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Input;
using Halvorn.Engine.Scene;
using SkiaSharp;

namespace Halvorn.Engine.Canvas;

/// <summary>Which object the keys speak to, and how they lead from one to the next.</summary>
public sealed class Focus
{
    private readonly CanvasStage stage;
    private readonly Gesture click = new(-1);
    private readonly List<Element> choices = [];

    internal Focus(CanvasStage stage) => this.stage = stage;

    /// <summary>The object itself. Setting it tells the old and the new one.</summary>
    public SceneObject? On
    {
        get => field is { Active: true } ? field : null;
        set
        {
            if (field == value) return;
            var before = field;
            field = value;
            before.Tell<IFocusTarget, bool>(true, static (target, _) => target.OnBlur());
            value.Tell<IFocusTarget, bool>(true, static (target, _) => target.OnFocus());
        }
    }

    /// <summary>The player goes about by keys, so what has the focus shows it.</summary>
    public bool ByKey { get; internal set; }

    /// <summary>Where text is being entered, in pixels from the upper left corner of the window.</summary>
    public SKRectI? TextField => On?.Find<ITextTarget>() is { } target && On.Find<Element>() is { } element
        ? SKRectI.Ceiling(element.ToWindow.MapRect(target.Caret), true) : null;

    /// <returns>Whether the canvas took it; otherwise it is meant for the game.</returns>
    internal bool Handle(KeyEvent key)
    {
        LeaveWhatIsBehind();
        if (On.Climb<IKeyTarget, KeyEvent>(key, static (target, key) => target.OnKey(key))) return true;
        if (!key.Down) return false;
        return key.Key switch
        {
            Key.Tab => Step(key.Modifiers.HasFlag(Modifiers.Shift) ? -1 : 1),
            Key.Left when Leads => Turn(new(-1, 0)),
            Key.Right when Leads => Turn(new(1, 0)),
            Key.Up when Leads => Turn(new(0, 1)),
            Key.Down when Leads => Turn(new(0, -1)),
            Key.Enter or Key.Space when ByKey && !key.Repeated => Click(),
            Key.Escape or Key.Back when !key.Repeated => Cancel(),
            _ => false,
        };
    }

    /// <summary>The pointer has gone down on something.</summary>
    internal void Take(SceneObject? over)
    {
        ByKey = false;
        var nearest = over.Nearest<IFocusTarget>();
        On = nearest?.Find<IFocusTarget>() is { MayFocus: true } ? nearest : null;
    }

    internal bool Handle(TextEvent text)
    {
        LeaveWhatIsBehind();
        return On.Climb<ITextTarget, TextEvent>(text, static (target, text) =>
        {
            target.OnText(text);
            return true;
        });
    }

    /// <summary>A window that has opened takes the keys from what lies behind it.</summary>
    private void LeaveWhatIsBehind()
    {
        if (stage.Front is not { } front) return;
        for (var at = On; at is not null; at = at.Parent)
            if (at == front.Object) return;
        On = null;
    }

    /// <summary>The arrows are free for the canvas: nothing behind it can be meant.</summary>
    internal bool Leads => ByKey || stage.Front is not null;

    private bool Click()
    {
        var focused = On is { } on && on.Has<IClickTarget>() ? on : null;
        // Who presses twice doesn't mean what the first press has brought, even if it was the game that took that one.
        if (focused is not null && focused != click.Meant && stage.Now - click.PressTime < Gesture.Quick) return true;
        (click.Over, click.Pressed, click.Meant, click.PressTime) = (focused, focused, focused, stage.Now);
        focused.Tell<IClickTarget, Gesture>(click, static (target, click) => target.OnClick(click));
        return focused is not null;
    }

    private bool Cancel() => (On ?? stage.Front?.Object).Climb<ICancelTarget, bool>(true, static (target, _) =>
    {
        target.OnCancel();
        return true;
    });

    /// <summary>On to the next one in reading order, and around at the end.</summary>
    private bool Step(int way)
    {
        Gather();
        if (choices.Count == 0) return false;
        var at = choices.FindIndex(choice => choice.Object == On);
        Choose(at < 0 ? choices[way > 0 ? 0 : ^1] : choices[(at + way + choices.Count) % choices.Count]);
        return true;
    }

    /// <summary>On to the nearest one in a direction.</summary>
    private bool Turn(Vector2 way)
    {
        if (On?.Find<Element>() is not { } from) return false;
        Gather();
        var start = MiddleOf(from);
        Element? best = null;
        var least = float.MaxValue;
        foreach (var choice in choices)
        {
            var path = MiddleOf(choice) - start;
            var ahead = Vector2.Dot(path, way);
            if (choice == from || ahead <= 1) continue;
            // What lies aside is farther than it seems.
            var length = ahead + 2 * (path - way * ahead).Length();
            if (length < least) (best, least) = (choice, length);
        }
        if (best is null) return false;
        Choose(best);
        return true;
    }

    private void Choose(Element element)
    {
        ByKey = true;
        On = click.Meant = element.Object;
        for (var at = element.Above; at is not null; at = at.Above)
            if (at is ScrollView view) view.Reveal(element);
    }

    private void Gather()
    {
        choices.Clear();
        if (stage.Front is { } front) Gather(front);
        else
            foreach (var root in stage.Roots) Gather(root);
    }

    private void Gather(Element at)
    {
        if (!at.Interactable || at.Alpha <= 0) return;
        if (at.Object.Find<IFocusTarget>() is { MayFocus: true }) choices.Add(at);
        foreach (var child in at.InReadingOrder) Gather(child);
    }

    private static Vector2 MiddleOf(Element element) => element.ToPixels(new Vector2(element.Width, element.Height) / 2);
}
