using System.Buffers;
using System.Runtime.InteropServices;
using Microsoft.Win32.SafeHandles;

namespace Halvorn.Engine.Modelling;

/// <summary>A <see cref="MeshBody"/> that was written to a file.</summary>
/// <param name="at">Where it begins.</param>
internal sealed class StoredBody(SafeFileHandle file, long at)
{
    /// <summary>The next one in the file.</summary>
    /// <param name="own">What is read here.</param>
    public StoredBody Behind(MeshBody own) => new(file, at + own.Length);

    public MeshBody Read()
    {
        using var loan = Lend();
        return new(loan.Corners.ToArray(), loan.Triangles.ToArray());
    }

    public BodyLoan Lend()
    {
        var next = at;
        return new(Rent<Corner>(), Rent<int>());

        ArraySegment<T> Rent<T>() where T : unmanaged
        {
            var length = 0;
            Fill(new Span<int>(ref length));
            // A damaged file must not ask for more memory than it fills.
            if (length < 0 || length > RandomAccess.GetLength(file)) throw new InvalidDataException("The file of a mesh is damaged.");
            var items = new ArraySegment<T>(ArrayPool<T>.Shared.Rent(length), 0, length);
            Fill<T>(items);
            return items;
        }

        void Fill<T>(Span<T> items) where T : unmanaged
        {
            for (var left = MemoryMarshal.AsBytes(items); left.Length > 0;)
            {
                var read = RandomAccess.Read(file, left, next);
                if (read == 0) throw new EndOfStreamException("The file of a mesh has become shorter.");
                next += read;
                left = left[read..];
            }
        }
    }
}
