/*
 * Runs the testers' panel: one instance holds the pages, and currentMode is the place of the shown
 * one in modes. OnCreate collects the pages and subscribes to the closing message; OnUpdate turns
 * keys and touches into Toggle and Leaf. Only while the panel is open is Write subscribed to the
 * sketches, where it draws the frame and the current page. Toggle and Turn call Hide and Show,
 * from which a page knows whether it is seen.
 */
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Input;
using Halvorn.Engine.Logging;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Sketching;
using Halvorn.Engine.Text;
using Halvorn.Fennic.Debug.Pages;
using SkiaSharp;

namespace Halvorn.Fennic.Debug.Overlay;

/// <summary>
/// The testers' panel over the game, with a page for each thing that they look into or change. A key opens it, or five fingers.
/// </summary>
public sealed class DebugView : Component
{
    public const float WIDTH = 500;

    /// <summary>
    /// FingerPause counts frames: five resting fingers toggle the panel only when the frame number
    /// is divisible by 30, not in each frame.
    /// </summary>
    private const int Fingers = 5, FingerPause = 30, Front = 34;

    private AbstractDebugMode[] modes = [];
    private IndexDebugMode index = null!;
    private MessageSubscriptionToken? closing;
    private SceneObject overlay = null!;
    private int currentMode;
    private float scrollPosition;

    /// <summary>What the log has said since the page began to be written, and what the tester is told of the button that he pressed last.</summary>
    private string heard = "", answer = "";

    /// <summary>How pages write their buttons and labels.</summary>
    public static KeyStyle BUTTON_STYLE { get; } = new(Sketch.Large, 40);
    public static TextStyle LABEL_STYLE => Sketch.Large;

    public static DebugView? Instance { get; private set; }

    /// <summary>All pages in their order.</summary>
    public IReadOnlyList<AbstractDebugMode> Modes => modes;

    public bool IsOpen { get; private set; }

    private AbstractDebugMode Current => modes[currentMode];

    /// <summary>
    /// The page must be one of modes. For another one IndexOf gives -1, and Current would reach
    /// outside the array.
    /// </summary>
    public void SetMode(AbstractDebugMode mode) => Turn(Array.IndexOf(modes, mode));

    protected override void OnCreate()
    {
        // The first instance stays. A later one destroys itself before it subscribes to anything,
        // and OnDestroy then returns early because Instance is not that one.
        if (Instance.Exists())
        {
            Destroy();
            return;
        }
        Instance = this;
        index = new IndexDebugMode(this);
        modes = DebugPages.With(index);
        // modes is still empty while the index is constructed, so its options are built again once
        // the pages are known.
        index.RebuildOptions();
        closing = ServiceLocator.GetService<IMessageBus>().Subscribe<CloseDebugViewMessage>(_ => Toggle());
        Log.Received += Hear;
        // It darkens the game and keeps the pointer from it.
        overlay = Object.Create("DebugViewOverlay");
        overlay.ActiveSelf = false;
        overlay.Add(new CanvasRoot { Order = Front });
        overlay.Create("Veil").Add(new Wash { Edges = new(0), Colour = SKColors.Black.WithAlpha(128), CatchesPointer = true });
    }

    protected override void OnUpdate(float seconds)
    {
        var input = World.System<InputState>();
        if (input.Pressed(DebugKeys.Toggle) || (input.Touches.Count == Fingers && World.Clock.Frame % FingerPause == 0)) Toggle();
        if (!IsOpen) return;
        foreach (var mode in modes) mode.Update(viewEnabled: true);
        if (input.Pressed(DebugKeys.PreviousPage)) Leaf(-1);
        if (input.Pressed(DebugKeys.NextPage)) Leaf(1);
    }

    /// <summary>Everything in the park has moved.</summary>
    protected override void OnLateUpdate(float seconds)
    {
        if (IsOpen) Current.DrawGizmos();
    }

    protected override void OnDestroy()
    {
        if (Instance != this) return;
        // Closing first hides the page and takes Write off the sketches, before the pages are
        // disposed.
        if (IsOpen) Toggle();
        closing?.Dispose();
        Log.Received -= Hear;
        foreach (var mode in modes) (mode as IDisposable)?.Dispose();
        Instance = null;
    }

    private void Toggle()
    {
        IsOpen = !IsOpen;
        var sketches = World.System<Sketches>();
        if (IsOpen)
        {
            Current.Show();
            sketches.Writing += Write;
        }
        else
        {
            Current.Hide();
            sketches.Writing -= Write;
        }
        overlay.ActiveSelf = IsOpen;
    }

    /// <summary>
    /// The added length keeps the sum from falling below zero, so the pages go round: with 5 pages,
    /// back from page 0 is (0 - 1 + 5) % 5 = 4.
    /// </summary>
    private void Leaf(int pages) => Turn((currentMode + pages + modes.Length) % modes.Length);

    private void Turn(int page)
    {
        Current.Hide();
        (currentMode, answer) = (page, "");
        Current.Show();
    }

    private void Write(Sketch sketch)
    {
        const float arrow = 50, foot = 50;
        var page = Current;
        heard = "";
        using var panel = sketch.Panel(0, 0, WIDTH);
        using (sketch.Row())
        {
            if (sketch.Button("<<", arrow, arrow)) SetMode(index);
            if (sketch.Button("<", arrow, arrow)) Leaf(-1);
            if (sketch.Button(">", arrow, arrow)) Leaf(1);
            // Current is read again after the buttons, so the rest of this pass already writes the
            // page that was just turned to.
            sketch.Label(Current.Name, LABEL_STYLE);
        }
        if (Current.Description != "") sketch.Label(Current.Description);
        Current.PrintStaticContent(sketch);
        using (sketch.Scroll(sketch.HeightBelow - (answer == "" ? 0 : foot), ref scrollPosition)) Current.PrintScrollViewContent(sketch);
        if (answer != "")
            using (sketch.Scroll(sketch.HeightBelow)) sketch.Label(answer);
        // A button that has turned the page gets no answer, so the one that Turn cleared stays
        // empty. Otherwise the answer appears at the next writing, with the last log entry heard
        // during this one.
        if (sketch.Pressed is { } button && Current == page) answer = $"Pressed \"{button}\". {heard}";
    }

    private void Hear(LogEntry entry) => heard = Markup.Plain(entry.Text);
}
