using System.Runtime.InteropServices;

namespace Marvet.Extensions;

/// <summary>Texts as the bytes of their UTF-16 code units, and masked.</summary>
public static class StringExtensions
{
    private static ReadOnlySpan<byte> ByteMask =>
    [
        0x5A, 0x13, 0xC7, 0x2E, 0x91, 0x6D, 0xF4, 0x08, 0xB3, 0x7C, 0x25, 0xDE, 0x49, 0x96,
        0x1F, 0xE2, 0x70, 0xAB, 0x3D, 0x84, 0xC9, 0x56, 0x0B, 0xF8, 0x62, 0xAD, 0x37, 0xE1,
    ];

    /// <summary>Two bytes a code unit, the low one first. An encoding would replace halves of surrogate pairs.</summary>
    public static byte[] GetBytes(this string text) => MemoryMarshal.AsBytes(text.AsSpan()).ToArray();

    public static byte[] Mask(this string text)
    {
        var bytes = text.GetBytes();
        Apply(bytes);
        return bytes;
    }

    /// <summary>Takes the mask off again. The bytes themselves are changed.</summary>
    public static string Mask(this byte[] bytes)
    {
        Apply(bytes);
        return bytes.GetString();
    }

    private static void Apply(Span<byte> bytes)
    {
        for (var i = 0; i < bytes.Length; i++) bytes[i] ^= ByteMask[i % ByteMask.Length];
    }
}
