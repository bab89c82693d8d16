namespace Halvorn.Engine.Rendering;

/// <summary>How much was drawn in a frame, shadows included.</summary>
/// <param name="Calls">Calls to the graphics driver that drew models.</param>
public readonly record struct FrameCounts(int Calls, int Triangles)
{
    public override string ToString() => $"{Calls} calls, {Triangles:n0} triangles";
}
