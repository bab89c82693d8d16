using System.Buffers;

namespace Halvorn.Engine.Modelling;

/// <summary>
/// The corners and triangles of a mesh for somebody who needs them only for a moment, as the graphics card does. What had to be read from
/// disk for him is no garbage afterwards.
/// </summary>
internal readonly ref struct BodyLoan : IDisposable
{
    private readonly Corner[]? rentedCorners;
    private readonly int[]? rentedTriangles;

    public BodyLoan(MeshBody body)
    {
        Corners = body.Corners;
        Triangles = body.Triangles;
    }

    /// <param name="corners">From the pool, like the triangles.</param>
    public BodyLoan(ArraySegment<Corner> corners, ArraySegment<int> triangles)
    {
        (rentedCorners, rentedTriangles) = (corners.Array, triangles.Array);
        Corners = corners;
        Triangles = triangles;
    }

    public ReadOnlySpan<Corner> Corners { get; }
    public ReadOnlySpan<int> Triangles { get; }

    public void Dispose()
    {
        if (rentedCorners is not null) ArrayPool<Corner>.Shared.Return(rentedCorners);
        if (rentedTriangles is not null) ArrayPool<int>.Shared.Return(rentedTriangles);
    }
}
