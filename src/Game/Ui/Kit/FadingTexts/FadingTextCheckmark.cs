namespace Halvorn.Fennic.Ui.Kit.FadingTexts;

/// <summary>Says that something is done.</summary>
public sealed class FadingTextCheckmark : FadingText;
