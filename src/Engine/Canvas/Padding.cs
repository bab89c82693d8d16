namespace Halvorn.Engine.Canvas;

/// <summary>Room that a group keeps free inside its edges.</summary>
public readonly record struct Padding(float Left, float Top, float Right, float Bottom)
{
    public Padding(float all) : this(all, all, all, all) { }

    public Padding(float x, float y) : this(x, y, x, y) { }

    public float Across => Left + Right;
    public float Down => Top + Bottom;
}
