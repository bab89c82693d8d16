using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Ui.Kit.FadingTexts;

/// <summary>A few words are to be seen for a moment.</summary>
/// <param name="fadingTextType">The kind of <see cref="FadingText"/>, whose class names its content file too.</param>
/// <param name="delay">Seconds before it begins to fade.</param>
/// <param name="duration">Seconds that it takes to fade.</param>
/// <param name="icon">Shown by the dynamic kind only.</param>
public sealed class ShowFadingTextMessage(
    object sender, Type fadingTextType, string text, float delay, float duration, FadingTextSortLayer sortLayer, string icon)
    : MessageBase(sender)
{
    public ShowFadingTextMessage(object sender, string text, float delay, float duration, FadingTextSortLayer sortLayer)
        : this(sender, typeof(FadingText), text, delay, duration, sortLayer, "icon_bestaetigen") { }

    public Type FadingTextType => fadingTextType;
    public string Text => text;
    public float Delay => delay;
    public float Duration => duration;
    public FadingTextSortLayer SortLayer => sortLayer;
    public string Icon => icon;
}
