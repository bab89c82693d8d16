using Halvorn.Engine.Canvas.Drawing;

namespace Halvorn.Fennic.Features.Warehouse.Filters;

/// <summary>What a button of an icon filter stands for, and how it looks while it is on and off.</summary>
public sealed record IconFilterEntryConfig(string Category, Sprite? IconActive, Sprite? IconDisabled, string ToolTip = "");
