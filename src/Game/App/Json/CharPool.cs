using System.Buffers;
using Newtonsoft.Json;

namespace Halvorn.Fennic.App.Json;

/// <summary>Lends readers and writers of JSON the room that they work in.</summary>
internal sealed class CharPool : IArrayPool<char>
{
    public static readonly CharPool Shared = new();

    public char[] Rent(int minimumLength) => ArrayPool<char>.Shared.Rent(minimumLength);

    public void Return(char[]? array)
    {
        if (array is not null) ArrayPool<char>.Shared.Return(array);
    }
}
