using System.Numerics;
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Device;
using Halvorn.Engine.Input;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Text;
using SkiaSharp;

namespace Halvorn.Engine.Canvas.Widgets;

/// <summary>A field to write in.</summary>
public class TextField : Control, IDragTarget, IWheelTarget, IKeyTarget, ITextTarget, IChoice
{
    private const float WheelStep = 44, BarWidth = 6;

    private static readonly TextStyle Letters = Theme.Texts.Body;

    private readonly TextEditor editor = new();
    private string composed = "";
    private int composedCaret;
    private Paragraph? shown;
    private SKPoint scroll;
    private double awake;
    private CaretLine? line;

    /// <summary>The next click chooses all of it; the last one has done so.</summary>
    private bool untouched, whole;

    /// <summary>What is written has changed, by the player or by code.</summary>
    public event Action? Changed;

    /// <summary>The player is done: by the key Enter, or by going elsewhere.</summary>
    public event Action? Ended;

    /// <summary>The player has pressed Enter, and may go on writing. Without anybody who listens, that ends it.</summary>
    public event Action? Entered;

    public string Value
    {
        get => editor.Text;
        set
        {
            if (editor.Text == value) return;
            Set(value);
            Changed?.Invoke();
        }
    }

    object IChoice.Value => Value;

    /// <summary>Shown while nothing has been written.</summary>
    [Words]
    public string Hint { get; set => Show(ref field, value); } = "";

    [IconName]
    public string? Icon { get; set => Show(ref field, value); }

    /// <summary>The most characters that it takes; 0: any number.</summary>
    public int Limit { get => editor.Limit; set => editor.Limit = value; }

    /// <summary>It takes several lines; Enter begins a new one.</summary>
    public bool Lines { get => editor.Lines; set => editor.Lines = value; }

    /// <summary>Dots stand for the letters, and nobody copies them.</summary>
    public bool Secret { get; set => Show(ref field, value); }

    /// <summary>A short text, such as a number, stands in the middle, and the first click chooses it as a whole.</summary>
    public bool Centred { get; set => Show(ref field, value); }

    /// <summary>How the text reads while nobody writes in it, such as a number in groups.</summary>
    public Func<string, string>? Reading { get; set; }

    /// <summary>What stands in it can't be used.</summary>
    public bool Wrong { get; set => Show(ref field, value); }

    /// <summary>By what has just come into sight. Until the player writes in it or goes elsewhere, Escape means what it lies in.</summary>
    public bool Offered { get; set; }

    public bool DragsAtOnce => true;
    public SKRect Caret => line is null ? default : SKRect.Create(line.Corner.X, line.Corner.Y, 2, CaretLine.Length);

    protected override bool Springs => false;
    protected override bool ShowsFocus => Focused;
    protected override float Radius => Theme.Radii.Field;

    /// <summary>Changes what is written without telling anyone. If the player has yet to touch it, it stays chosen as a whole.</summary>
    public void Set(string text)
    {
        var chosen = untouched && editor.Selected == editor.Text;
        editor.Set(text);
        if (chosen) editor.SelectAll();
        Renew();
    }

    public bool OnKey(KeyEvent key)
    {
        if (!Usable || key.Key is Key.Tab || key.Key is Key.Escape && Offered) return false;
        if (!key.Down) return true;
        Offered = false;
        // While an input method composes, the keys are its own.
        if (composed != "") return true;
        var selects = key.Modifiers.HasFlag(Modifiers.Shift);
        // Control and Alt together are how Windows tells of AltGr, which letters are typed with.
        var command = (key.Modifiers & (Modifiers.Control | Modifiers.Command)) != 0 && !key.Modifiers.HasFlag(Modifiers.Alt);
        var before = editor.Text;
        switch (key.Key)
        {
            case Key.Left: editor.Move(Language.IsRightToLeft ? 1 : -1, command, selects); break;
            case Key.Right: editor.Move(Language.IsRightToLeft ? -1 : 1, command, selects); break;
            case Key.Up or Key.Down when Lines: MoveLine(key.Key is Key.Up ? -1 : 1, selects); break;
            case Key.Home: editor.MoveTo(Lines ? Shown.Lines[LineOfCaret].Start : 0, selects); break;
            case Key.End: editor.MoveTo(Lines ? EndOf(LineOfCaret) : editor.Text.Length, selects); break;
            case Key.Backspace: editor.Delete(-1, command); break;
            case Key.Delete: editor.Delete(1, command); break;
            case Key.Enter when Lines: editor.Insert("\n"); break;
            case Key.Enter when Entered is not null: Entered(); break;
            case Key.Enter or Key.Escape:
                Stage.Focus.On = null;
                return true;
            case Key.A when command: editor.SelectAll(); break;
            case Key.C or Key.X when command && !Secret && editor.Selected != "":
                Clipboard.Text = editor.Selected;
                if (key.Key is Key.X) editor.Insert("");
                break;
            case Key.V when command: editor.Insert(Clipboard.Text); break;
            default: return true;
        }
        Renew();
        if (editor.Text != before) Changed?.Invoke();
        return true;
    }

    public void OnText(TextEvent text)
    {
        if (!Usable) return;
        Offered = false;
        (composed, composedCaret) = text.Composing ? (text.Text, text.Caret) : ("", 0);
        var before = editor.Text;
        if (!text.Composing) editor.Insert(text.Text);
        Renew();
        if (editor.Text != before) Changed?.Invoke();
    }

    public override void OnPress(Gesture gesture)
    {
        base.OnPress(gesture);
        if (!Usable) return;
        (whole, untouched) = (untouched && editor.Selected == editor.Text, false);
        if (whole) return;
        var place = PlaceOf(gesture);
        if (gesture.Clicks == 2) editor.SelectWord(place);
        else editor.MoveTo(place);
        Renew();
    }

    public void OnDrag(Gesture gesture)
    {
        if (!Usable || whole) return;
        editor.MoveTo(PlaceOf(gesture), selects: true);
        Renew();
    }

    public override void OnClick(Gesture gesture) { }

    /// <summary>Shows another part of a text that is longer than the field.</summary>
    public bool OnWheel(Vector2 steps)
    {
        if (!Lines || Shown.Height <= Room.Height) return false;
        scroll.Y = Math.Clamp(scroll.Y - steps.Y * WheelStep, 0, Shown.Height - Room.Height);
        PlaceCaret();
        RedrawItself();
        return true;
    }

    /// <summary>What is typed replaces what stands there, unless the player has pointed between two letters.</summary>
    public override void OnFocus()
    {
        base.OnFocus();
        if (!Lines) editor.SelectAll();
        untouched = Centred;
        Renew();
    }

    public override void OnBlur()
    {
        (Offered, composed) = (false, "");
        editor.MoveTo(editor.Caret);
        base.OnBlur();
        Renew();
        Ended?.Invoke();
    }

    /// <summary>What is written pales while it can't be changed.</summary>
    protected override void OnUsableChanged()
    {
        shown = null;
        base.OnUsableChanged();
    }

    protected internal override void OnCreate()
    {
        base.OnCreate();
        line = Object.Create("Caret").Add(new CaretLine());
    }

    protected internal override void OnUpdate(float seconds)
    {
        if (line is null) return;
        var (middle, room) = (line.Corner.Y + CaretLine.Length / 2, Room);
        var inSight = middle >= room.Top && middle <= room.Bottom;
        line.Alpha = Focused && Usable && inSight && (World.Clock.RealTime - awake) % 1 < 0.5 ? 1 : 0;
    }

    protected override Extent MeasureWidth() => new(80, 200);

    protected override Extent MeasureHeight(float width) => Extent.Fixed(Lines ? 112 : Theme.Sizes.Field);

    protected override void PaintControl(SKCanvas canvas, SKRect area)
    {
        var disabled = State == State.Disabled;
        var rim = Wrong ? Theme.Colours.Red : State == State.Hover ? Theme.Colours.Rim : Theme.Colours.RimLight;
        var grey = Theme.Tones.Grey;
        canvas.Fill(area, Radius, disabled ? grey.Rim : rim);
        canvas.Fill(area.Inset(2), Radius - 2, disabled ? grey.Top : Theme.Colours.Sand, disabled ? grey.Top : SKColors.White);
        if (Icon is not null) canvas.Icon(Icon, SKRect.Create(area.Left + Theme.Space.Medium, area.MidY - 12, 24, 24));

        var room = Room;
        canvas.Save();
        canvas.ClipRect(room with { Left = room.Left - 2, Right = room.Right + 2 });
        if (editor.Text == "" && composed == "")
            canvas.Write(Hint, Letters with { Colour = Theme.Colours.InkSoft }, room, Lines ? Spot.TopLeft : Spot.Left, Lines ? int.MaxValue : 1);
        else
        {
            var corner = Corner;
            if (Focused) PaintSelection(canvas, corner);
            Shown.Draw(canvas, corner.X, corner.Y);
        }
        canvas.Restore();
        if (Lines && Shown.Height > room.Height) PaintBar(canvas, room);
    }

    /// <summary>Tells which part of a long text is to be seen.</summary>
    private void PaintBar(SKCanvas canvas, SKRect room)
    {
        var track = SKRect.Create(room.Right + (Theme.Space.Medium - BarWidth) / 2, room.Top, BarWidth, room.Height);
        canvas.Fill(track, BarWidth / 2, Theme.Colours.SandDeep);
        var part = track with { Top = track.Top + room.Height * scroll.Y / Shown.Height };
        canvas.Fill(part with { Bottom = part.Top + room.Height * room.Height / Shown.Height }, BarWidth / 2, Theme.Colours.RimLight);
    }

    private void PaintSelection(SKCanvas canvas, SKPoint corner)
    {
        var (start, end) = composed == "" ? (editor.Start, editor.End) : (editor.Start, editor.Start + composed.Length);
        foreach (var line in Shown.Lines)
        {
            var (from, to) = (Math.Max(start, line.Start), Math.Min(end, line.End));
            if (from >= to) continue;
            var (left, right) = (Shown.CaretAt(from).Left, to == line.End ? line.X + line.Width : Shown.CaretAt(to).Left);
            if (left > right) (left, right) = (right, left);
            var part = SKRect.Create(corner.X + left, corner.Y + line.Top, right - left, line.Height);
            if (composed == "") canvas.Fill(part, 3, Theme.Colours.Blue.Fade(0.3f));
            else canvas.Fill(part with { Top = part.Bottom - 2 }, 1, Theme.Colours.Blue);
        }
    }

    private SKRect Room
    {
        get
        {
            var flow = new Flow(new SKRect(0, 0, Width, Height).Inset(Theme.Space.Medium, Lines ? 12 : 0), Theme.Space.Small);
            if (Icon is not null) flow.Left(24);
            return flow.Rest;
        }
    }

    /// <summary>With what an input method is composing.</summary>
    private string Written =>
        composed == "" ? editor.Text : string.Concat(editor.Text.AsSpan(0, editor.Start), composed, editor.Text.AsSpan(editor.End));

    /// <summary>The written text as it is laid out.</summary>
    private Paragraph Shown => shown ??= new Paragraph(
        Secret ? new string('•', Written.Length) : Reading is null || Focused ? Written : Reading(Written),
        Letters with { Colour = State == State.Disabled ? Theme.Tones.Grey.Text : Theme.Colours.Ink },
        new TextRoom(Lines ? Room.Width : float.PositiveInfinity, Lines: Lines ? int.MaxValue : 1) { Shrinks = false, Balanced = false });

    private SKPoint Corner
    {
        get
        {
            var room = Room;
            var x = Centred ? MathF.Round(MathF.Max(0, room.Width - Shown.Width) / 2) : 0;
            return new(room.Left + x - scroll.X, (Lines ? room.Top : MathF.Round(room.MidY - Shown.Height / 2)) - scroll.Y);
        }
    }

    private SKRect CaretInText => Shown.CaretAt(composed == "" ? editor.Caret : editor.Start + composedCaret);

    private int LineOfCaret => LineOf(editor.Caret);

    private int LineOf(int character)
    {
        for (var i = Shown.Lines.Count - 1; i > 0; i--)
            if (character >= Shown.Lines[i].Start) return i;
        return 0;
    }

    private int EndOf(int line) => line + 1 < Shown.Lines.Count ? Shown.Lines[line + 1].Start - 1 : editor.Text.Length;

    private void MoveLine(int way, bool selects)
    {
        var caret = Shown.CaretAt(editor.Caret);
        editor.MoveTo(Shown.CharacterAt(caret.Left, caret.MidY + way * caret.Height), selects);
    }

    private int PlaceOf(Gesture gesture)
    {
        var point = FromPixels(gesture.Position);
        return Shown.CharacterAt(point.X - Corner.X, Height - point.Y - Corner.Y);
    }

    /// <summary>Shows what has changed, with the caret in sight.</summary>
    private void Renew()
    {
        shown = null;
        RedrawItself();
        if (line is null || Width == 0) return;
        awake = World.Clock.RealTime;
        var (caret, room) = (CaretInText, Room);
        scroll.X = Lines ? 0 : Kept(scroll.X, caret.Left, room.Width, Shown.Width);
        scroll.Y = Lines ? Kept(scroll.Y, caret.Top, room.Height - caret.Height, Shown.Height - caret.Height) : 0;
        PlaceCaret();
    }

    private void PlaceCaret()
    {
        var caret = CaretInText;
        line?.Corner = new(Corner.X + caret.Left, Corner.Y + caret.MidY - CaretLine.Length / 2);
    }

    private static float Kept(float scroll, float caret, float room, float whole) =>
        Math.Clamp(Math.Clamp(scroll, caret - room, caret), 0, MathF.Max(0, whole - room));

    private sealed class CaretLine : Element
    {
        public const float Length = 22;

        public CaretLine() => (Free, Anchor, Size, BlocksPointer) = (true, Spot.TopLeft, new(2, Length), false);

        public SKPoint Corner
        {
            get => new(Position.X, -Position.Y);
            set => Position = new(value.X, -value.Y);
        }

        protected override void Paint(SKCanvas canvas, SKRect area) => canvas.Fill(area, 1, Theme.Colours.Blue);
    }
}
