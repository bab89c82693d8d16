/*
 * Opens files after asking CanRead or CanWrite, so that a refusal is an ArgumentException before
 * the file's own Open is reached.
 */
namespace Marvet.FileProvider.Extensions;

/// <summary>The usual ways to open a file.</summary>
public static class FileExtensions
{
    public static Stream OpenRead(this IFile file) =>
        file.CanRead ? file.Open(AccessMode.Read) : throw new ArgumentException("File is not readable", nameof(file));

    public static Stream OpenWriteTruncate(this IFile file) =>
        file.CanWrite ? file.Open(AccessMode.WriteTruncate) : throw new ArgumentException("File is not writeable", nameof(file));
}
