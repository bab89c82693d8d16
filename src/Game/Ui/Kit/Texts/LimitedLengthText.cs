using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Fennic.Guidance.ToolTips;

namespace Halvorn.Fennic.Ui.Kit.Texts;

/// <summary>Shows only the beginning of a long text. Its tooltip has all of it.</summary>
public class LimitedLengthText : Text, ITextToolTipProvider
{
    private string fullText = "";
    private bool showFullText;

    /// <summary>Names are mostly written by players.</summary>
    public LimitedLengthText() => Rich = false;

    /// <summary>How many characters are shown before "..."; less than 0: all.</summary>
    public int MaxLength
    {
        get;
        set
        {
            field = value;
            Refresh();
        }
    } = 5;

    /// <summary>What is shown. A new text is shortened again.</summary>
    [Words]
    public override string Content
    {
        get => base.Content;
        set
        {
            (fullText, showFullText) = (value, false);
            Refresh();
        }
    }

    public string ToolTipTitle => fullText;
    public string? ToolTipText => null;

    /// <summary>Shows all of it, or the beginning again.</summary>
    [Operation]
    public void ToggleLimited()
    {
        showFullText = !showFullText;
        Refresh();
    }

    private void Refresh()
    {
        var fits = MaxLength < 0 || fullText.Length <= MaxLength;
        base.Content = fits || showFullText ? fullText : $"{fullText.FirstCharacters(MaxLength)}...";
    }
}
