namespace Halvorn.Engine.Canvas;

/// <summary>How much room an element wants along one axis, in canvas units.</summary>
/// <param name="Least">It is never made smaller to fit.</param>
/// <param name="Wanted">What it takes when there is room.</param>
public readonly record struct Extent(float Least, float Wanted)
{
    public static readonly Extent None = default;

    public static Extent Fixed(float length) => new(length, length);

    /// <summary>Room for either of two things.</summary>
    public Extent Or(Extent other) => new(MathF.Max(Least, other.Least), MathF.Max(Wanted, other.Wanted));

    public Extent Plus(Extent other) => new(Least + other.Least, Wanted + other.Wanted);

    public Extent Plus(float length) => new(Least + length, Wanted + length);
}
