namespace Halvorn.Fennic.Input.Placing.Bar;

/// <summary>A button that a mode brings to the placing bar.</summary>
/// <param name="Icon">The name of its sign.</param>
/// <param name="OnClick">What it does.</param>
/// <param name="ToolTip">The key of the words for that.</param>
public sealed record InputModeButtonConfig(string Icon, Action? OnClick, string? ToolTip = null);
