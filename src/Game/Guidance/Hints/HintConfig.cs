namespace Halvorn.Fennic.Guidance.Hints;

/// <summary>What the advisor says while the player does something.</summary>
/// <param name="hintType">By this it is hidden again.</param>
/// <param name="text">In the player's language.</param>
/// <param name="lifeTime">Seconds after which it goes by itself; 0: it stays.</param>
/// <param name="openSmall">The bubble begins shrunk.</param>
public sealed class HintConfig(
    string hintType, string text, string? icon = "", bool showMenuButtons = false, HintPriority priority = HintPriority.Normal,
    float lifeTime = 0, bool openSmall = false)
{
    public string HintType { get; set; } = hintType;
    public string Text { get; set; } = text;
    public string? Icon { get; set; } = icon;
    public bool ShowMenuButtons { get; set; } = showMenuButtons;
    public HintPriority Priority { get; set; } = priority;
    public float LifeTime { get; set; } = lifeTime;
    public bool OpenSmall { get; set; } = openSmall;
}
