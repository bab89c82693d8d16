using System.Diagnostics.CodeAnalysis;
using Halvorn.Engine.Scene;

namespace Marvet.Services.Core;

/// <summary>What was registered in a world, each by its class and in the order in which it came. It stays as long as the world.</summary>
internal class Registry<TEntry> where TEntry : class
{
    private readonly OrderedDictionary<Type, TEntry> entries = [];

    public IEnumerable<TEntry> All => entries.Values;

    public bool TryGet<T>([MaybeNullWhen(false)] out T entry) where T : class
    {
        entry = entries.TryGetValue(typeof(T), out var known) ? (T)(object)known : null;
        return entry is not null;
    }

    public void Add<T>(T entry) where T : class, TEntry => entries.Add(typeof(T), entry);

    /// <summary>A component is taken from the scene, or else put on the host object; anything else is just made.</summary>
    public static T Make<T>(string hostName) where T : class, new()
    {
        if (!typeof(T).IsAssignableTo(typeof(Component))) return new T();
        var world = World.Current;
        if (world.Find<T>() is { } placed) return placed;
        var made = new T();
        (world.Find(hostName) ?? world.Create(hostName)).Add((Component)(object)made);
        return made;
    }
}
