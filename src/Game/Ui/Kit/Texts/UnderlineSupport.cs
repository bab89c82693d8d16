using System.Numerics;
using Halvorn.Engine.Canvas.Widgets;

namespace Halvorn.Fennic.Ui.Kit.Texts;

/// <summary>
/// Draws a line below what stands first between "&lt;u&gt;" and "&lt;/u&gt;". Rich texts underline by themselves: it is for those that show
/// all other marks as they are.
/// </summary>
public sealed class UnderlineSupport : TextExtension
{
    private const string Begin = "<u>", End = "</u>";

    /// <summary>As a share of the height of its row.</summary>
    private const float Thickness = 0.1f;

    private Wash line = null!;

    public override string OnBeforeChangedText(ExtendableText text, string soFar) => soFar.Replace(Begin, "").Replace(End, "");

    public override void OnAfterRebuiltText(ExtendableText text, string original)
    {
        var start = original.IndexOf(Begin, StringComparison.Ordinal);
        var end = original.Replace(Begin, "").IndexOf(End, StringComparison.Ordinal);
        line.Object.ActiveSelf = start >= 0 && end > start && end <= text.Shown.Text.Length;
        if (!line.Object.ActiveSelf) return;

        var (first, last) = (text.Shown.CaretAt(start), text.Shown.CaretAt(end));
        line.Colour = text.Colour ?? text.Style.Colour;
        line.Size = new(MathF.Abs(last.Left - first.Left), first.Height * Thickness);
        line.Position = new(text.Origin.X + MathF.Min(first.Left, last.Left), -text.Origin.Y - first.Bottom);
    }

    protected override void OnCreate()
    {
        var (topLeft, bottomLeft) = (new Vector2(0, 1), Vector2.Zero);
        line = Object.Create("TextExtension_Underline").Add(new Wash { AnchorMin = topLeft, AnchorMax = topLeft, Pivot = bottomLeft });
        line.Object.ActiveSelf = false;
        base.OnCreate();
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        line.Object.Destroy();
    }
}
