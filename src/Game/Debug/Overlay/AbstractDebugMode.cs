using System.Numerics;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Sketching;
using Halvorn.Engine.Text;
using SkiaSharp;

namespace Halvorn.Fennic.Debug.Overlay;

/// <summary>
/// A page of the testers' panel. The panel finds each class that can be made without arguments by itself. A page looks up the services
/// that it shows whenever it needs them, for it is there before they are.
/// <code>
/// public sealed class WaterDebugMode : AbstractDebugMode
/// {
///     public override string Name => "Water";
///     public override string Description => "How the animals drink";
///     public override int Priority => 10;
///
///     public override void PrintStaticContent(Sketch sketch) { }
///
///     public override void PrintScrollViewContent(Sketch sketch)
///     {
///         sketch.Label($"Troughs: {troughs}", DebugView.LABEL_STYLE);
///         if (sketch.Button("Fill all", style: DebugView.BUTTON_STYLE)) Fill();
///     }
/// }
/// </code>
/// </summary>
public abstract class AbstractDebugMode
{
    private bool remembers;
    private SKColor? color;

    public abstract string Name { get; }

    /// <summary>One line for those who don't know the page.</summary>
    public abstract string Description { get; }

    /// <summary>Pages with a lower one come first.</summary>
    public abstract int Priority { get; }

    /// <summary>Whoever works with this page doesn't want to touch the park.</summary>
    public virtual bool BlockInput => false;

    /// <summary>It is the page that is seen.</summary>
    protected bool Active { get; private set; }

    public virtual void Show() => Active = true;

    public virtual void Hide() => Active = false;

    /// <summary>Comes each frame while the panel is open, whichever page is shown.</summary>
    public virtual void Update(bool viewEnabled) { }

    /// <summary>The time to draw into the park, while the page is shown.</summary>
    public virtual void DrawGizmos() { }

    /// <summary>What scrolls.</summary>
    public abstract void PrintScrollViewContent(Sketch sketch);

    /// <summary>What stays above it.</summary>
    public abstract void PrintStaticContent(Sketch sketch);

    protected static IMessageBus Bus => ServiceLocator.GetService<IMessageBus>();

    /// <summary>Makes room for what the page has opened.</summary>
    protected void ClosePanel() => Bus.Publish(new CloseDebugViewMessage(this));

    /// <summary>Lines in the park, for <see cref="DrawGizmos"/>.</summary>
    protected static Wires Wires => World.Current.System<Wires>();

    protected static void DrawSquare(Vector3 position, float spacing, SKColor colour) => Wires.Square(position, spacing, colour);

    protected static void DrawArrow(Vector3 position, Vector3 direction, SKColor colour, float arrowHeadLength = 0.25f, float arrowHeadAngle = 20) =>
        Wires.Arrow(position, direction, colour, arrowHeadLength, arrowHeadAngle);

    /// <summary>Colours the buttons and fields that follow, until <see cref="RestoreGuiBackgroundColor"/>.</summary>
    protected void SetGuiBackgroundColor(Sketch sketch, SKColor colour)
    {
        if (!remembers) (color, remembers) = (sketch.Tint, true);
        sketch.Tint = colour;
    }

    protected void RestoreGuiBackgroundColor(Sketch sketch)
    {
        if (!remembers) return;
        sketch.Tint = color;
        remembers = false;
    }

    /// <summary>The ground for things that belong together, as in a <see cref="Sketch.Panel"/>.</summary>
    protected static SKColor GetBackgroundStyle() => new(128, 128, 128, 128);

    protected static KeyStyle CreateFontStyle(
        float fontSize, bool bold = false, bool italic = false, FontColor fontColor = FontColor.Normal, float alignment = 0.5f)
    {
        var text = new TextStyle(fontSize, bold ? Fonts.Bold : Fonts.Medium, ColourOf(fontColor)) { Italic = italic };
        return new(text, text.LineHeight + 8, alignment);
    }

    protected static SKColor ColourOf(FontColor colour) => colour switch
    {
        FontColor.Black => SKColors.Black,
        FontColor.Yellow => new(255, 235, 4),
        FontColor.Red => SKColors.Red,
        _ => SKColors.White,
    };
}
