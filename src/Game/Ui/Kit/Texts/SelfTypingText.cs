using System.Collections;
using System.Globalization;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Text;
using Halvorn.Engine.Timing;
using SkiaSharp;

namespace Halvorn.Fennic.Ui.Kit.Texts;

/// <summary>Appears letter by letter, page by page. A click shows the rest of the page, and then the next one.</summary>
public class SelfTypingText : Text, IClickTarget
{
    private const string More = " ...";

    private readonly List<string> pages = [""];
    private string fullText = "";
    private int currentPage, letters;
    private Routine? typing;

    public SelfTypingText() => (Lines, At) = (0, Spot.TopLeft);

    /// <summary>Seconds.</summary>
    public float PausePerLetter { get; set; } = 0.1f;

    /// <summary>How long a page may be; 0: all is on one.</summary>
    public int CharactersPerPage { get; set; }

    public bool IsTyping => typing is { Done: false };

    /// <summary>The page that is shown. Setting a text begins with its first page.</summary>
    [Words]
    public override string Content
    {
        get => base.Content;
        set
        {
            fullText = value;
            Refresh();
        }
    }

    public void Refresh()
    {
        CalcPages();
        currentPage = -1;
        ShowNextPage();
    }

    public void OnClick(Gesture gesture) => OnClick();

    [Operation]
    public void OnClick()
    {
        if (IsTyping) FinishPage();
        else ShowNextPage();
    }

    public void FinishPage()
    {
        StopRoutine(typing);
        letters = Shown.Text.Length;
        RedrawItself();
    }

    /// <summary>After the last page comes the first.</summary>
    public void ShowNextPage()
    {
        StopRoutine(typing);
        currentPage = currentPage + 1 < pages.Count ? currentPage + 1 : 0;
        base.Content = pages[currentPage];
        letters = 0;
        if (Running) typing = StartRoutine(Type());
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        if (letters < Shown.Text.Length) typing = StartRoutine(Type());
    }

    /// <summary>The page is laid out as a whole, so that no word jumps into the next line while it is typed.</summary>
    protected override void Paint(SKCanvas canvas, SKRect area)
    {
        if (letters >= Shown.Text.Length)
        {
            base.Paint(canvas, area);
            return;
        }
        var caret = Shown.CaretAt(letters);
        caret.Offset(Origin);
        var before = Language.IsRightToLeft ? caret with { Right = area.Right } : caret with { Left = area.Left };
        PaintPart(area with { Bottom = caret.Top });
        PaintPart(before);

        void PaintPart(SKRect part)
        {
            canvas.Save();
            canvas.ClipRect(part);
            base.Paint(canvas, area);
            canvas.Restore();
        }
    }

    private IEnumerator Type()
    {
        while (letters < Shown.Text.Length)
        {
            letters += StringInfo.GetNextTextElementLength(Shown.Text, letters);
            RedrawItself();
            yield return Wait.Seconds(PausePerLetter);
        }
    }

    private void CalcPages()
    {
        pages.Clear();
        for (var rest = fullText; pages.Count == 0 || rest != "";)
        {
            var piece = CharactersPerPage > 0 ? rest.FirstCharacters(CharactersPerPage) : rest;
            if (piece.Length == rest.Length)
            {
                pages.Add(rest.TrimStart());
                return;
            }
            // A word that fills a page by itself is cut.
            if (piece.LastIndexOf(' ') is > 0 and var blank) piece = piece[..blank];
            pages.Add(piece.TrimStart() + More);
            rest = rest[piece.Length..];
        }
    }
}
