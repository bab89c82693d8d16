using System.Security.Cryptography;

namespace Halvorn.Engine.Device;

/// <summary>A file of a cache. It ends with a digest of its content, so that nobody gets to read anything but what was written.</summary>
public static class SealedFile
{
    /// <summary>It doesn't wait for the disk: what a power cut spoils is noticed, and made again.</summary>
    public static void Write(string path, ReadOnlySpan<byte> content) =>
        SafeFile.Write(path, [.. content, .. SHA256.HashData(content)], flush: false);

    /// <exception cref="InvalidDataException">The file is damaged.</exception>
    public static ArraySegment<byte> Read(string path)
    {
        var bytes = File.ReadAllBytes(path);
        var length = bytes.Length - SHA256.HashSizeInBytes;
        return length >= 0 && bytes.AsSpan(length).SequenceEqual(SHA256.HashData(bytes.AsSpan(0, length)))
            ? new(bytes, 0, length)
            : throw new InvalidDataException($"{Path.GetFileName(path)} is damaged.");
    }
}
