using System.Numerics;
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Tweening;
using SkiaSharp;

namespace Halvorn.Engine.Canvas.Widgets;

/// <summary>The frame of every window and popup: cream panel, brown rim, title on its upper edge, red close button on its corner.</summary>
public class Window : Stack, ICancelTarget
{
    /// <summary>What the title leaves free on both sides, for the close button.</summary>
    private const float Beside = Theme.Sizes.Button / 2 + Theme.Space.Large;

    /// <summary>Between the title's letters and the ends of its plate.</summary>
    private const float TitleInset = Theme.Space.Large;

    private const float LeastTitleScale = 0.7f;

    private IconButton? close;
    private Tween? motion;
    private bool leaving;

    public Window()
    {
        Padding = new(Theme.Space.Huge, Theme.Space.Huge + Theme.Space.Medium, Theme.Space.Huge, Theme.Space.Huge);
        (CatchesPointer, Moves, Modal) = (true, true, true);
    }

    /// <summary>The button on its corner was clicked, or the key Escape pressed.</summary>
    public event Action? Closed;

    /// <summary>Escape was pressed while it can't be closed.</summary>
    public event Action? KeptOpen;

    /// <summary>One that is long gets smaller, and then the window wider.</summary>
    [Words]
    public string Title
    {
        get;
        set
        {
            Show(ref field, value);
            var least = Theme.Texts.Title.WidthOf(value) * LeastTitleScale + 2 * (TitleInset + Beside);
            MinSize = new(value == "" ? 0 : MathF.Ceiling(least), MinSize.Y);
        }
    } = "";

    /// <summary>The tone of the title.</summary>
    public Tone Style { get; set => Show(ref field, value); } = Theme.Tones.Green;

    /// <summary>Heard as it opens.</summary>
    public string Sound { get; set; } = "window_open";

    /// <summary>Off for popups that have to be answered.</summary>
    public bool Closable
    {
        get;
        set
        {
            field = value;
            close?.Object.ActiveSelf = value;
        }
    } = true;

    /// <summary>How far inside its upper right corner the middle of the close button is.</summary>
    public Vector2 CloseInset
    {
        get;
        set
        {
            field = value;
            close?.Position = -value;
        }
    } = new(16);

    protected override float Bleed => 64;

    /// <summary>Who clicks twice on the button that closes it doesn't press it again.</summary>
    private protected override bool LetsIn => !leaving;

    /// <param name="grow">Otherwise it is there at once.</param>
    public void Appear(bool grow = true)
    {
        Stage.Play(Sound);
        motion?.Cancel();
        (leaving, Zoom, Alpha) = (false, 1, 1);
        if (!grow) return;
        motion = Theme.Motions.Open.Start(this, share =>
        {
            Zoom = 0.7f + 0.3f * share;
            Alpha = Math.Clamp(share * 1.6f, 0, 1);
        });
    }

    /// <param name="done">Called once it is out of sight.</param>
    public void Vanish(Action? done = null)
    {
        Stage.Play("window_close");
        motion?.Cancel();
        leaving = true;
        motion = Theme.Motions.Close.Start(this, share =>
        {
            Zoom = 1 - 0.15f * share;
            Alpha = 1 - share;
        });
        if (done is not null) motion.OnDone(done);
    }

    public void OnCancel()
    {
        if (Closable) Closed?.Invoke();
        else KeptOpen?.Invoke();
    }

    /// <summary>In front of all that was put into the window, and the last one that the keys come to.</summary>
    protected internal override void OnStart()
    {
        close = Object.Create("Close").Add(new IconButton { Icon = "close", Style = Theme.Tones.Red, Free = true, Anchor = Spot.TopRight });
        (close.Pivot, close.Position) = (new(0.5f), -CloseInset);
        close.Clicked += OnCancel;
        close.Object.ActiveSelf = Closable;
    }

    protected internal override void OnDisable()
    {
        motion?.Cancel();
        base.OnDisable();
    }

    protected override void Paint(SKCanvas canvas, SKRect area)
    {
        canvas.Plate(area, Theme.Radii.Window, Theme.Tones.Panel, Theme.Lines.Window, Theme.Shadows.Window);
        if (Title == "") return;
        var spare = area.Width - 2 * Beside;
        var width = Math.Clamp(Theme.Texts.Title.WidthOf(Title) + 80, MathF.Min(240, spare), spare);
        var plate = Areas.Around(new(area.MidX, area.Top + 4), MathF.Round(width / 8) * 8, Theme.Sizes.Title);
        canvas.Key(plate, Theme.Radii.Field + 4, Style, State.Normal);
        canvas.Write(Title, Theme.Texts.Title.On(Style), plate.Moved(0, -2).Inset(TitleInset, 0), Spot.Centre);
    }
}
