/*
 * Checks a stream that adds a digest behind its content on writing, and on reading holds that
 * digest back and compares it. Written produces such bytes, which the tests read whole, in
 * portions, damaged or cut short. The last test covers the helpers for text digests and random
 * strings. A SHA-1 digest has 20 bytes, on which several of the sizes used here depend.
 */
using System.Security.Cryptography;
using System.Text;
using Marvet.Crypto;
using Marvet.Cryptography;
using Marvet.Utility;

namespace Halvorn.Tests.Publisher.Utility;

public sealed class ChecksumStreamTests
{
    /// <summary>
    /// The cast keeps the low eight bits: 37 * 7 = 259 is stored as 3.
    /// </summary>
    private static readonly byte[] Content = [.. Enumerable.Range(0, 10_000).Select(i => (byte)(i * 7))];

    [Theory]
    [InlineData("")]
    [InlineData("abc")]
    public void The_digest_follows_the_content(string text)
    {
        var content = Encoding.ASCII.GetBytes(text);
        Assert.Equal([.. content, .. SHA1.HashData(content)], Written(content));
    }

    [Fact]
    public void Reads_are_full_until_the_last_and_never_show_the_digest()
    {
        using var stream = ChecksumStream.Read(new MemoryStream(Written("abc"u8.ToArray())), "SHA1");
        // 23 bytes are stored, but the length counts only the three of the content.
        Assert.Equal(3, stream.Length);
        var buffer = new byte[2];
        Assert.Equal([(2, "ab"), (1, "c"), (0, "")], Enumerable.Range(0, 3).Select(_ =>
        {
            var read = stream.Read(buffer, 0, 2);
            return (read, Encoding.ASCII.GetString(buffer, 0, read));
        }));
    }

    /// <summary>
    /// 19 and 20 lie at the length of the digest, and 20,000 exceeds the 10,020 stored bytes.
    /// </summary>
    [Theory]
    [InlineData(1)]
    [InlineData(19)]
    [InlineData(20)]
    [InlineData(4096)]
    [InlineData(20_000)]
    public void Content_comes_back_whatever_the_portions(int portion)
    {
        using var stream = ChecksumStream.Read(new Trickle(Written(Content)), "SHA1");
        using var read = new MemoryStream();
        stream.CopyTo(read, portion);
        Assert.Equal(Content, read.ToArray());
    }

    [Theory]
    [InlineData(0)]
    [InlineData(5_000)]
    [InlineData(-1)]
    public void Damage_is_found_on_reading_and_at_the_latest_on_closing(int place)
    {
        var bytes = Written(Content);
        // Flips one bit in the first byte, in the middle of the content or, for -1, in the last
        // byte of the digest.
        bytes[place < 0 ? ^1 : place] ^= 1;

        var read = ChecksumStream.Read(new MemoryStream(bytes), "SHA1");
        Assert.Equal("Hash mismatch", Assert.Throws<CryptographicException>(() => read.CopyTo(Stream.Null)).Message);
        // The mismatch has been reported by now, so closing must not throw again.
        read.Dispose();

        var inner = new MemoryStream(bytes);
        var closed = ChecksumStream.Read(inner, "SHA1");
        closed.ReadByte();
        // Only one byte was read, so closing has to check the rest. The inner stream must be
        // closed despite the exception, and a second Dispose does nothing.
        Assert.Throws<CryptographicException>(closed.Dispose);
        Assert.False(inner.CanRead);
        closed.Dispose();
    }

    [Fact]
    public void What_is_too_short_or_the_wrong_way_round_is_refused()
    {
        // Five bytes cannot hold a digest; this shows on the first read, not on creation.
        var tooShort = ChecksumStream.Read(new MemoryStream(new byte[5]), "SHA1");
        Assert.Equal("Stream did not contain a complete hash", Assert.Throws<CryptographicException>(() => tooShort.ReadByte()).Message);
        using var write = ChecksumStream.Write(new MemoryStream(), "SHA1");
        Assert.Throws<NotSupportedException>(() => write.ReadByte());
        Assert.Throws<ArgumentException>(() => ChecksumStream.Write(new MemoryStream([], writable: false), "SHA1"));
    }

    [Fact]
    public void Digests_of_texts_are_lower_case_and_differ_in_how_they_read_letters()
    {
        Assert.Equal("d41d8cd98f00b204e9800998ecf8427e", MD5Helper.CalculateHash(""));
        // CalculateHash turns é into a question mark, while CreateMD5 below hashes the UTF-8
        // bytes. The two differ for such letters and cannot replace each other.
        Assert.Equal(MD5Helper.CalculateHash("caf?"), MD5Helper.CalculateHash("café"));
        Assert.Equal(MD5Helper.CalculateHash("café"u8.ToArray()), CryptoHelper.CreateMD5("café"));
        Assert.Matches("^[0-9a-f]{16}$", CryptoHelper.GetRandomString(16));
        Assert.NotEqual(CryptoHelper.GetRandomString(16), CryptoHelper.GetRandomString(16));
    }

    private static byte[] Written(byte[] content)
    {
        var bytes = new MemoryStream();
        // The digest is written on closing, so the stream is disposed before the bytes are taken;
        // ToArray works on a closed MemoryStream.
        using (var stream = ChecksumStream.Write(bytes, "SHA1")) stream.Write(content);
        return bytes.ToArray();
    }

    /// <summary>Delivers less than asked, as unpacking streams do.</summary>
    private sealed class Trickle(byte[] bytes) : MemoryStream(bytes)
    {
        /// <summary>
        /// At most seven bytes at a time, so the 20 of the digest take at least three reads.
        /// </summary>
        public override int Read(Span<byte> buffer) => base.Read(buffer[..Math.Min(buffer.Length, 7)]);
    }
}
