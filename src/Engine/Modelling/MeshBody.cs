using System.Runtime.InteropServices;

namespace Halvorn.Engine.Modelling;

/// <summary>The corners and triangles of a mesh: nearly all that it takes up.</summary>
/// <param name="Triangles">Three corners each.</param>
internal sealed unsafe record MeshBody(Corner[] Corners, int[] Triangles)
{
    /// <summary>In a file, in bytes.</summary>
    public long Length => 2 * sizeof(int) + (long)Corners.Length * sizeof(Corner) + (long)Triangles.Length * sizeof(int);

    /// <summary>For a <see cref="StoredBody"/> to read.</summary>
    public void Write(BinaryWriter writer)
    {
        writer.Write(Corners.Length);
        writer.Write(MemoryMarshal.AsBytes<Corner>(Corners));
        writer.Write(Triangles.Length);
        writer.Write(MemoryMarshal.AsBytes<int>(Triangles));
    }
}
