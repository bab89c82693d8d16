using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Text;
using SkiaSharp;

namespace Halvorn.Fennic.Ui.Kit.Texts;

/// <summary>A line that may be longer than its place, such as a name in a list. It is cut then, or runs to and fro.</summary>
public class ScrollText : Text
{
    /// <summary>How far it runs beyond its ends.</summary>
    private const float Gap = 5;

    private const float Delay = 0.8f;

    private Text? line;
    private float x, pause;
    private int direction;

    public ScrollText() => Clips = true;

    /// <summary>Units a second.</summary>
    public float Speed { get; set; } = 15;

    /// <summary>The speed of texts that are at least twice as long as their place.</summary>
    public float MaxSpeed { get; set; } = 15;

    /// <summary>It is cut behind a whole word, if at least one fits.</summary>
    public bool CutToNextWord { get; set => Show(ref field, value); }

    /// <summary>It runs when it has to; otherwise it is cut.</summary>
    public bool Scrolling
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            Rewind();
        }
    }

    /// <summary>Another text, which runs from its beginning.</summary>
    public void SetText(string text, bool startScrolling)
    {
        (Content, Scrolling) = (text, false);
        Scrolling = startScrolling;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        line = Object.Create("Line").Add(new Text { Free = true, Anchor = Spot.Left });
        line.Object.ActiveSelf = false;
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        Rewind();
    }

    protected override void OnUpdate(float seconds)
    {
        if (line is null || !Scrolling) return;
        (line.Content, line.Style, line.Colour, line.Rich) = (Content, Style, Colour, Rich);
        var spare = line.AskWidth().Wanted - Width;
        if (line.Object.ActiveSelf != spare > 0)
        {
            line.Object.ActiveSelf = spare > 0;
            RedrawItself();
        }
        if (spare <= 0) return;

        if (direction == 0) (x, direction) = Language.IsRightToLeft ? (-spare, -1) : (0, 1);
        pause -= seconds;
        if (pause <= 0) x += direction * seconds * float.Lerp(Speed, MaxSpeed, MathF.Min(spare / Width, 1));
        if (direction > 0 ? x > Gap : x < -spare - Gap) (direction, pause) = (-direction, Delay);
        line.Transform.LocalPosition = new(x, 0, 0);
    }

    protected override void Paint(SKCanvas canvas, SKRect area)
    {
        if (line is { Object.ActiveSelf: true }) return;
        if (CutToNextWord && WholeWords(area.Width) is { } words)
            canvas.Write(words, Colour is { } colour ? Style with { Colour = colour } : Style, area, At, rich: Rich);
        else base.Paint(canvas, area);
    }

    /// <returns>None if all of it fits, or not even its first word.</returns>
    private string? WholeWords(float width)
    {
        if (Style.WidthOf(Content, Rich) <= width) return null;
        for (var end = Content.LastIndexOf(' '); end > 0; end = Content.LastIndexOf(' ', end - 1))
            if ($"{Content[..end].TrimEnd()}…" is var words && Style.WidthOf(words, Rich) <= width) return words;
        return null;
    }

    private void Rewind()
    {
        (direction, pause) = (0, 0);
        if (Scrolling || line is not { Object.ActiveSelf: true }) return;
        line.Object.ActiveSelf = false;
        RedrawItself();
    }
}
