namespace Halvorn.Engine.Canvas.Drawing;

public enum State { Normal, Hover, Pressed, Focused, Disabled }
