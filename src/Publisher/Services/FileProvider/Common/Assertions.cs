/*
 * Throws InvalidOperationException when a file's abilities or its host's read-only state forbid a
 * step; files call it before they touch their storage.
 */
namespace Marvet.FileProvider.Common;

/// <summary>What no provider allows.</summary>
public static class Assertions
{
    public static void FileOpen(IFile file, AccessMode mode)
    {
        // The pattern covers both modes before && applies. ReadWrite has to pass this check and
        // the next.
        if (mode is AccessMode.Read or AccessMode.ReadWrite && !file.CanRead)
            throw new InvalidOperationException("Attempted to create read stream from file that cannot read");
        if (mode is not AccessMode.Read && !file.CanWrite)
            throw new InvalidOperationException("Attempted to create write stream from file that cannot write");
    }

    public static void EntryCreate(IFileSystemEntry entry)
    {
        // Creating what already exists passes even on a read-only host, as nothing would change.
        if (!entry.Exists && entry.Host.IsReadOnly)
            throw new InvalidOperationException("Attempted to create an entry within a host that's readonly");
    }

    public static void EntryDelete(IFileSystemEntry entry)
    {
        if (entry.Exists && entry.Host.IsReadOnly)
            throw new InvalidOperationException("Attempted to delete an entry within a host that's readonly");
    }
}
