using System.Numerics;
using Halvorn.Engine.Layout;
using Halvorn.Fennic.App.Texts;

namespace Halvorn.Fennic.Guidance.ToolTips;

/// <summary>A tooltip of words: those of an <see cref="ITextToolTipProvider"/> on the same object, or else its own.</summary>
public class TextToolTipTrigger : BaseToolTipTrigger
{
    public string TextLocaKey { get; set; } = "";
    public string TitleLocaKey { get; set; } = "";

    /// <summary>The two keys are shown as they stand.</summary>
    public bool Unlocalised { get; set; }

    /// <summary>The tooltip hangs below.</summary>
    public bool AlignTop { get; set; }

    /// <summary>Its own text, in the player's language. A content file names it by "key", which is checked when the file is read.</summary>
    [Words]
    public string Text { get => Translate(TextLocaKey); set => (TextLocaKey, Unlocalised) = (value, true); }

    /// <summary>Its own title, in the player's language.</summary>
    [Words]
    public string Title { get => Translate(TitleLocaKey); set => (TitleLocaKey, Unlocalised) = (value, true); }

    protected override bool MayTrigger => Words is not ((null or ""), (null or ""));

    private (string? Title, string? Text) Words =>
        Object.Find<ITextToolTipProvider>() is { } provider ? (provider.ToolTipTitle, provider.ToolTipText) : (Title, Text);

    protected override void CreateToolTip(Vector2 position)
    {
        var (title, text) = Words;
        ToolTipManager.Instance?.ShowToolTip(new ToolTipConfig(title, text, this, AlignTop), position);
    }

    private string Translate(string key) => Unlocalised || key == "" ? key : Loca.Get(key);
}
