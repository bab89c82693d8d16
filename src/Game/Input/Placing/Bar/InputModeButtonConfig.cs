using Halvorn.Engine.Canvas.Widgets;

namespace Halvorn.Fennic.Input.Placing.Bar;

/// <summary>A button that a mode brings to the placing bar.</summary>
/// <param name="Icon">The name of its sign.</param>
public sealed record InputModeButtonConfig(string Icon, Action? OnClick);
