using System.Runtime.InteropServices;

namespace Marvet.Extensions;

/// <summary>Texts from the bytes of their UTF-16 code units.</summary>
public static class BytesExtensions
{
    public static string GetString(this byte[] bytes) => bytes.Length % 2 == 0
        ? new string(MemoryMarshal.Cast<byte, char>(bytes))
        : throw new ArgumentException("A text has two bytes for each code unit.", nameof(bytes));
}
