using System.Text.Json;
using Halvorn.Fennic.Server.Json;

namespace Halvorn.Fennic.Server.Storage;

/// <summary>
/// The documents that one message works on. Each is loaded once, changed in place and written at the end if it differs from what was
/// loaded. A document's kind is the name of its class, "Layer of Ground" for Layer&lt;Ground&gt;: renaming one leaves behind what players
/// have stored.
/// </summary>
internal sealed class Documents(Database database)
{
    private readonly Dictionary<DocumentKey, (object Document, byte[]? Stored)> loaded = [];
    private readonly HashSet<DocumentKey> removed = [];
    private readonly HashSet<string> removedOwners = [];

    /// <summary>The document, a new one if there is none yet.</summary>
    public T Get<T>(string owner, string part = "") where T : class, new() => Find<T>(owner, part) ?? Add(owner, new T(), part);

    public T? Find<T>(string owner, string part = "") where T : class
    {
        var key = KeyOf<T>(owner, part);
        if (loaded.TryGetValue(key, out var entry)) return (T)entry.Document;
        if (removed.Contains(key) || removedOwners.Contains(owner) || database.Read(key) is not { } body) return null;
        return Load<T>(key, body);
    }

    public T Add<T>(string owner, T document, string part = "") where T : class
    {
        loaded[KeyOf<T>(owner, part)] = (document, null);
        return document;
    }

    /// <summary>All documents of a kind. For the few things that are looked through, such as guilds.</summary>
    public IReadOnlyList<(string Owner, T Document)> All<T>() where T : class
    {
        foreach (var (key, body) in database.ReadAll(Kind<T>.Name))
            if (!loaded.ContainsKey(key) && !removed.Contains(key) && !removedOwners.Contains(key.Owner)) Load<T>(key, body);
        return [.. loaded.Where(entry => entry.Key.Kind == Kind<T>.Name).Select(entry => (entry.Key.Owner, (T)entry.Value.Document))];
    }

    public void Remove<T>(string owner, string part = "") where T : class
    {
        var key = KeyOf<T>(owner, part);
        loaded.Remove(key);
        removed.Add(key);
    }

    /// <summary>Removes all that belongs to somebody who is gone.</summary>
    public void RemoveAllOf(string owner)
    {
        foreach (var key in loaded.Keys.Where(key => key.Owner == owner).ToList()) loaded.Remove(key);
        removedOwners.Add(owner);
    }

    /// <summary>Forgets every change; what is asked for next is as it is stored.</summary>
    public void Forget()
    {
        loaded.Clear();
        removed.Clear();
        removedOwners.Clear();
    }

    /// <summary>Writes what has changed. Belongs into <see cref="Database.Commit"/>.</summary>
    public void Write()
    {
        foreach (var owner in removedOwners) database.RemoveOwner(owner);
        foreach (var key in removed) database.Remove(key);
        foreach (var (key, (document, stored)) in loaded)
        {
            var body = Wire.Write(document);
            if (stored is null || !body.AsSpan().SequenceEqual(stored)) database.Write(key, body);
        }
    }

    private static DocumentKey KeyOf<T>(string owner, string part) => new(Kind<T>.Name, owner, part);

    private T Load<T>(DocumentKey key, byte[] body) where T : class
    {
        var document = JsonSerializer.Deserialize<T>(body, Wire.Options)
            ?? throw new InvalidDataException($"The stored {key.Kind} of {key.Owner} is empty.");
        loaded[key] = (document, body);
        return document;
    }

    private static class Kind<T>
    {
        public static readonly string Name = typeof(T).IsGenericType
            ? $"{typeof(T).Name.Split('`')[0]} of {string.Join(" and ", typeof(T).GetGenericArguments().Select(type => type.Name))}"
            : typeof(T).Name;
    }
}
