using System.Buffers.Binary;
using System.ComponentModel;
using System.Text;
using Halvorn.Engine.Device;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Timing;
using Newtonsoft.Json;

namespace Halvorn.Fennic.App.Ids;

/// <summary>
/// Names a thing that the server stores. The client names what it makes itself, so that both sides call it the same from the beginning.
/// </summary>
[JsonConverter(typeof(MongoIdConverter))]
[TypeConverter(typeof(MongoIdTypeConverter))]
public sealed class MongoId(string? value) : IEquatable<MongoId>
{
    private const int LargestCount = (1 << 24) - 1;

    private static int lastCount = Random.Shared.Next(-LargestCount, LargestCount);

    public MongoId() : this((string?)null) { }

    public string? Value => value;

    /// <summary>Also compares with texts, which become ids for it. What is missing equals what is missing.</summary>
    public static bool operator ==(MongoId? left, MongoId? right) => left?.Value == right?.Value;

    public static bool operator !=(MongoId? left, MongoId? right) => !(left == right);

    public static implicit operator MongoId(string? value) => new(value);

    public static implicit operator MongoId(int value) => new(value.ToString(System.Globalization.CultureInfo.InvariantCulture));

    public static implicit operator string?(MongoId id) => id is null ? throw new ArgumentNullException(nameof(id)) : id.Value;

    /// <summary>Made of the time, the device, chance and a counter.</summary>
    public static MongoId CreateNew()
    {
        Span<byte> id = stackalloc byte[12], chance = stackalloc byte[4], count = stackalloc byte[4];
        BinaryPrimitives.WriteInt32LittleEndian(id, (int)(DateUtils.GetTime() / 1000));
        Fold(Encoding.UTF8.GetBytes(World.Current.System<Machine>().Id), id[4..7]);
        Random.Shared.NextBytes(chance);
        Fold(chance, id[7..9]);
        BinaryPrimitives.WriteInt32LittleEndian(count, GetNext3ByteCount());
        count[..3].CopyTo(id[9..]);
        return Convert.ToHexStringLower(id);
    }

    public bool Equals(MongoId? other) => other is not null && Value == other.Value;

    public override bool Equals(object? other) => other is string text ? Value == text : Equals(other as MongoId);

    public override int GetHashCode() => Value?.GetHashCode() ?? 0;

    public override string ToString() => Value ?? "";

    private static int GetNext3ByteCount() => lastCount = lastCount + 1 >= LargestCount ? -LargestCount : lastCount + 1;

    private static void Fold(ReadOnlySpan<byte> bytes, Span<byte> into)
    {
        for (var i = 0; i < bytes.Length; i++) into[i % into.Length] ^= bytes[i];
    }
}
