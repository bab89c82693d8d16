using System.Buffers;
using System.Security.Cryptography;

namespace Halvorn.Engine.Device;

/// <summary>A file of a cache. It ends with a digest of its content, so that nobody gets to read anything but what was written.</summary>
public static class SealedFile
{
    public static void Write(string path, byte[] content) => Write(path, file => file.Write(content));

    /// <summary>It doesn't wait for the disk: what a power cut spoils is noticed, and made again.</summary>
    public static void Write(string path, Action<Stream> write) => SafeFile.Write(path, file =>
    {
        write(file);
        file.Write(Digest(file, file.Length));
    });

    /// <exception cref="InvalidDataException">The file is damaged.</exception>
    public static byte[] Read(string path)
    {
        using var file = Open(path);
        var content = new byte[file.Length - SHA256.HashSizeInBytes];
        file.ReadExactly(content);
        return content;
    }

    /// <summary>Its content from the beginning, with the digest behind it.</summary>
    /// <exception cref="InvalidDataException">The file is damaged.</exception>
    public static FileStream Open(string path)
    {
        var file = new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.Read | FileShare.Delete);
        try
        {
            var (length, seal) = (file.Length - SHA256.HashSizeInBytes, new byte[SHA256.HashSizeInBytes]);
            if (length >= 0 && Digest(file, length) is var digest && file.ReadAtLeast(seal, seal.Length, false) == seal.Length
                && digest.AsSpan().SequenceEqual(seal))
            {
                file.Position = 0;
                return file;
            }
            throw new InvalidDataException($"{Path.GetFileName(path)} is damaged.");
        }
        catch
        {
            file.Dispose();
            throw;
        }
    }

    /// <summary>Leaves the file where the digest belongs.</summary>
    private static byte[] Digest(FileStream file, long length)
    {
        using var digest = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        var block = ArrayPool<byte>.Shared.Rent(1 << 16);
        file.Position = 0;
        for (var left = length; left > 0;)
        {
            var count = file.Read(block, 0, (int)Math.Min(left, block.Length));
            if (count == 0) break;
            digest.AppendData(block, 0, count);
            left -= count;
        }
        ArrayPool<byte>.Shared.Return(block);
        return digest.GetHashAndReset();
    }
}
