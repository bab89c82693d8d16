using System.Runtime.InteropServices;
using Microsoft.Win32.SafeHandles;

namespace Halvorn.Engine.Modelling;

/// <summary>The corners and triangles of a mesh: nearly all that it takes up.</summary>
/// <param name="Triangles">Three corners each.</param>
internal sealed unsafe record MeshBody(Corner[] Corners, int[] Triangles)
{
    /// <summary>In a file, in bytes.</summary>
    public long Length => 2 * sizeof(int) + (long)Corners.Length * sizeof(Corner) + (long)Triangles.Length * sizeof(int);

    public void Write(BinaryWriter writer)
    {
        writer.Write(Corners.Length);
        writer.Write(MemoryMarshal.AsBytes<Corner>(Corners));
        writer.Write(Triangles.Length);
        writer.Write(MemoryMarshal.AsBytes<int>(Triangles));
    }

    /// <summary>Reads what was written.</summary>
    /// <param name="at">Where it begins.</param>
    public static MeshBody Read(SafeFileHandle file, long at)
    {
        return new MeshBody(ReadArray<Corner>(), ReadArray<int>());

        T[] ReadArray<T>() where T : unmanaged
        {
            var length = new int[1];
            Fill<int>(length);
            var array = new T[length[0]];
            Fill<T>(array);
            return array;
        }

        void Fill<T>(Span<T> items) where T : unmanaged
        {
            for (var left = MemoryMarshal.AsBytes(items); left.Length > 0;)
            {
                var read = RandomAccess.Read(file, left, at);
                if (read == 0) throw new EndOfStreamException("The file of a mesh has become shorter.");
                at += read;
                left = left[read..];
            }
        }
    }
}
