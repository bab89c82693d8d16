namespace Halvorn.Engine.Canvas.Drawing;

/// <summary>How a control looks at the moment.</summary>
public enum State { Normal, Hover, Pressed, Focused, Disabled }
