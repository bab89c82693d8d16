using System.Buffers;
using System.Security.Cryptography;

namespace Marvet.Cryptography;

/// <summary>
/// Guards what passes through it with a digest at the end. A write stream appends the digest of all that was written when it is closed;
/// a read stream hides the digest and compares it once it meets the end, at the latest when it is closed.
/// </summary>
public sealed class ChecksumStream : Stream
{
    private readonly Stream stream;
    private readonly IncrementalHash hasher;
    private readonly int hashBytes;
    private byte[]? carry;
    private bool reachedEnd, disposed;

    private ChecksumStream(Stream stream, IncrementalHash hasher, bool isRead) =>
        (this.stream, this.hasher, hashBytes, CanRead) = (stream, hasher, hasher.HashLengthInBytes, isRead);

    public override bool CanRead { get; }
    public override bool CanWrite => !CanRead;
    public override bool CanSeek => false;

    /// <summary>What a complete stream holds without its digest.</summary>
    public override long Length => Math.Max(0, stream.Length - hashBytes);

    public override long Position
    {
        get => stream.Position;
        set => throw new NotSupportedException();
    }

    /// <param name="algorithm">"MD5", "SHA1", "SHA256", "SHA384" or "SHA512": the stream itself doesn't tell.</param>
    public static ChecksumStream Read(Stream stream, string algorithm)
    {
        ArgumentNullException.ThrowIfNull(stream);
        if (!stream.CanRead) throw new ArgumentException("Attempted to create Read-Stream which the underlying stream doesnt support");
        return new ChecksumStream(stream, Hasher(algorithm), isRead: true);
    }

    /// <inheritdoc cref="Read(Stream, string)"/>
    public static ChecksumStream Write(Stream stream, string algorithm)
    {
        ArgumentNullException.ThrowIfNull(stream);
        if (!stream.CanWrite) throw new ArgumentException("Attempted to create Write-Stream which the underlying stream doesnt support");
        return new ChecksumStream(stream, Hasher(algorithm), isRead: false);
    }

    public override int Read(byte[] buffer, int offset, int count) => Read(Part(buffer, offset, count));

    /// <summary>Fills the whole buffer until the end is reached, whatever portions the stream below delivers.</summary>
    public override int Read(Span<byte> buffer)
    {
        if (!CanRead) throw new NotSupportedException();
        if (reachedEnd) return 0;
        if (carry is null)
        {
            carry = new byte[hashBytes];
            if (stream.ReadAtLeast(carry, hashBytes, throwOnEndOfStream: false) < hashBytes)
                throw new CryptographicException("Stream did not contain a complete hash");
        }

        var read = stream.ReadAtLeast(buffer, buffer.Length, throwOnEndOfStream: false);
        HoldBack(buffer[..read]);
        hasher.AppendData(buffer[..read]);
        if (read == buffer.Length) return read;

        reachedEnd = true;
        return carry.AsSpan().SequenceEqual(hasher.GetHashAndReset()) ? read : throw new CryptographicException("Hash mismatch");
    }

    public override void Write(byte[] buffer, int offset, int count) => Write((ReadOnlySpan<byte>)Part(buffer, offset, count));

    public override void Write(ReadOnlySpan<byte> buffer)
    {
        if (!CanWrite) throw new NotSupportedException();
        hasher.AppendData(buffer);
        stream.Write(buffer);
    }

    public override void Flush() => stream.Flush();
    public override long Seek(long offset, SeekOrigin origin) => throw new NotSupportedException();
    public override void SetLength(long value) => throw new NotSupportedException();

    protected override void Dispose(bool disposing)
    {
        base.Dispose(disposing);
        if (!disposing || disposed) return;
        disposed = true;
        try
        {
            if (CanRead) Drain();
            else stream.Write(hasher.GetHashAndReset());
        }
        finally
        {
            stream.Dispose();
            hasher.Dispose();
        }
    }

    private static IncrementalHash Hasher(string algorithm) => IncrementalHash.CreateHash(new HashAlgorithmName(algorithm));

    private static Span<byte> Part(byte[] buffer, int offset, int count)
    {
        ArgumentNullException.ThrowIfNull(buffer);
        if (offset < 0) throw new ArgumentOutOfRangeException(nameof(offset), offset, "offset must at least be zero");
        if (offset >= buffer.Length) throw new ArgumentOutOfRangeException(nameof(offset), offset, "offset exceeded buffer length");
        if (count > buffer.Length - offset) throw new ArgumentException("range end exceeded buffer length");
        return buffer.AsSpan(offset, count);
    }

    /// <summary>The latest bytes may be the digest: they change places with those that were held back before.</summary>
    private void HoldBack(Span<byte> fresh)
    {
        var moving = Math.Min(fresh.Length, hashBytes);
        Span<byte> latest = stackalloc byte[moving];
        fresh[^moving..].CopyTo(latest);
        fresh[..^moving].CopyTo(fresh[moving..]);
        carry.AsSpan(0, moving).CopyTo(fresh);
        carry.AsSpan(moving).CopyTo(carry);
        latest.CopyTo(carry.AsSpan(hashBytes - moving));
    }

    private void Drain()
    {
        var buffer = ArrayPool<byte>.Shared.Rent(4096);
        try { while (Read(buffer) == buffer.Length) { } }
        finally { ArrayPool<byte>.Shared.Return(buffer); }
    }
}
