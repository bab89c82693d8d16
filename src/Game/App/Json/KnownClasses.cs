using Halvorn.Engine.Logging;

namespace Halvorn.Fennic.App.Json;

/// <summary>The classes that the server may name where a <typeparamref name="T"/> is expected. No other can be made by name.</summary>
public static class KnownClasses<T> where T : class
{
    private static readonly Dictionary<string, Type> Classes = typeof(T).Assembly.GetTypes()
        .Where(static type => type.IsSubclassOf(typeof(T)) && !type.IsAbstract && type.GetConstructor([]) is not null)
        .ToDictionary(static type => type.Name);

    private static readonly HashSet<string> Missed = [];

    public static Type? Find(string name) => Classes.GetValueOrDefault(name);

    /// <returns>None, and a warning the first time, if this version has no such class.</returns>
    public static T? Create(string name)
    {
        if (Find(name) is { } type) return (T)Activator.CreateInstance(type)!;
        lock (Missed)
            if (Missed.Add(name)) Log.Warning($"\"{name}\" is not implemented in this version of the game.");
        return null;
    }
}
