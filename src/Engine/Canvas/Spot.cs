namespace Halvorn.Engine.Canvas;

/// <summary>Where a thing lies in the room that it has.</summary>
public enum Spot
{
    TopLeft, Top, TopRight,
    Left, Centre, Right,
    BottomLeft, Bottom, BottomRight,
}
