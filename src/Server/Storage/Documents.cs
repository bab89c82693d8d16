using Halvorn.Fennic.Server.Json;
using System.Text.Json;

namespace Halvorn.Fennic.Server.Storage;

/// <summary>
/// The documents that one message works on. Each is loaded once, changed in place and written at the end if it differs from what was
/// loaded.
/// </summary>
internal sealed class Documents(Database database, DocumentKinds kinds)
{
    /// <summary>Ten times the largest layer of a large park: whatever grows beyond it is fed by a client.</summary>
    private const int LargestBytes = 4 << 20;

    private readonly Dictionary<DocumentKey, Entry> loaded = [];
    private readonly Dictionary<DocumentKey, (object Document, byte[] Body)> onlyLookedAt = [];
    private HashSet<DocumentKey> removed = [];
    private HashSet<string> removedOwners = [];

    /// <summary>During an attempt: what it has touched, as it was before. Null for what was not loaded then.</summary>
    private Dictionary<DocumentKey, Entry?>? before;

    /// <summary>During an attempt: what puts back the pieces that it was given of documents that it has not touched as a whole.</summary>
    private readonly Stack<Action> piecesBefore = [];

    /// <summary>The document, a new one if there is none yet.</summary>
    public T Get<T>(string owner, string part = "") where T : class, new() => Find<T>(owner, part) ?? Add(owner, new T(), part);

    public T? Find<T>(string owner, string part = "") where T : class
    {
        var key = KeyOf<T>(owner, part);
        Touch(key);
        return Fetch<T>(key);
    }

    /// <summary>A document that will not be changed, so that an attempt needs no copy of it.</summary>
    public T Read<T>(string owner, string part = "") where T : class, new() => Fetch<T>(KeyOf<T>(owner, part)) ?? new T();

    /// <summary>One piece of a document's long list. Only that may be changed, and only that is copied for an attempt.</summary>
    public TPiece? GetPiece<T, TPiece>(string owner, Func<T, List<TPiece>> list, Predicate<TPiece> wanted, string part = "")
        where T : class, new() where TPiece : class
    {
        var key = KeyOf<T>(owner, part);
        var pieces = list(Read<T>(owner, part));
        var at = pieces.FindIndex(wanted);
        if (at < 0) return null;

        if (before?.ContainsKey(key) == false && DeepCopy.Of(pieces[at]) is TPiece copy)
            piecesBefore.Push(() => list((T)loaded[key].Document)[at] = copy);
        return pieces[at];
    }

    public T Add<T>(string owner, T document, string part = "") where T : class
    {
        var key = KeyOf<T>(owner, part);
        Touch(key);
        loaded[key] = new Entry(document, null);
        return document;
    }

    /// <summary>For kinds of which there are many: finds single ones among all.</summary>
    public Listings ListingsOf<T>(string part = "") where T : class, IListed => new(database, kinds[typeof(T)].Name, part);

    /// <summary>All documents of a kind. For the few things that are looked through as a whole.</summary>
    public IReadOnlyList<(string Owner, T Document)> All<T>() where T : class
    {
        var kind = kinds[typeof(T)].Name;
        return [.. LoadAll(database.ReadAll(kind), key => key.Kind == kind).Select(key => (key.Owner, (T)loaded[key].Document))];
    }

    public void Remove<T>(string owner, string part = "") where T : class
    {
        var key = KeyOf<T>(owner, part);
        Touch(key);
        loaded.Remove(key);
        removed.Add(key);
    }

    /// <summary>Removes all that belongs to somebody who is gone.</summary>
    public void RemoveAllOf(string owner)
    {
        foreach (var key in loaded.Keys.Where(key => key.Owner == owner).ToList())
        {
            Touch(key);
            loaded.Remove(key);
        }
        removedOwners.Add(owner);
    }

    /// <summary>Puts something else in the place of documents, given their owners. Whoever holds one of them holds the old one.</summary>
    public void ReplaceAll(Func<string, object, object> replace)
    {
        foreach (var key in LoadAll(database.ReadAll(), static _ => true))
            loaded[key] = loaded[key] with { Document = replace(key.Owner, loaded[key].Document) };
    }

    public bool OthersMayWrite<T>() => kinds[typeof(T)].OthersMayWrite;

    /// <summary>Hands on a document that is not the doer's to change. If he does, his deed fails.</summary>
    public T OnlyLookAt<T>(string owner, T document, string part) where T : class
    {
        var key = KeyOf<T>(owner, part);
        if (onlyLookedAt.TryGetValue(key, out var seen)) return (T)seen.Document;
        onlyLookedAt[key] = (document, Wire.Write(document));
        return document;
    }

    /// <summary>If the deed fails, all documents are as they were before it. It must ask anew for each that it changes.</summary>
    public T Attempt<T>(Func<T> deed)
    {
        var (keys, owners) = (removed.ToHashSet(), removedOwners.ToHashSet());
        before = [];
        try
        {
            var result = deed();
            CheckWhatWasOnlyLookedAt();
            return result;
        }
        catch
        {
            foreach (var (key, entry) in before)
                if (entry is null) loaded.Remove(key);
                else loaded[key] = entry;
            while (piecesBefore.TryPop(out var putBack)) putBack();
            (removed, removedOwners) = (keys, owners);
            throw;
        }
        finally
        {
            before = null;
            piecesBefore.Clear();
            onlyLookedAt.Clear();
        }
    }

    /// <summary>Forgets every change; what is asked for next is as it is stored.</summary>
    public void Forget()
    {
        loaded.Clear();
        onlyLookedAt.Clear();
        removed.Clear();
        removedOwners.Clear();
    }

    /// <summary>What writes the changes, within a commit. None if nothing has changed.</summary>
    public Action? Changes()
    {
        CheckWhatWasOnlyLookedAt();
        var changed = new List<(DocumentKey Key, byte[] Body)>();
        var listed = new List<(DocumentKey Key, Listing Listing)>();
        foreach (var (key, (document, stored)) in loaded)
        {
            var body = Wire.Write(document);
            if (stored is not null && body.AsSpan().SequenceEqual(stored)) continue;
            if (body.Length > Math.Max(LargestBytes, stored?.Length ?? 0)) throw new Refusal($"{key.Kind} has no room for more.");
            changed.Add((key, body));
            if (document is IListed { Listing: var listing }) listed.Add((key, listing));
        }
        if (changed.Count + removed.Count + removedOwners.Count == 0) return null;
        return () =>
        {
            foreach (var owner in removedOwners) database.RemoveOwner(owner);
            foreach (var key in removed) database.Remove(key);
            foreach (var (key, body) in changed) database.Write(key, body);
            foreach (var (key, listing) in listed) database.Write(key, listing);
        };
    }

    private void CheckWhatWasOnlyLookedAt()
    {
        foreach (var (key, (document, body)) in onlyLookedAt)
            if (!Wire.Write(document).AsSpan().SequenceEqual(body))
                throw new InvalidOperationException($"Another player's {key.Kind} was changed, which others may not write.");
    }

    private T? Fetch<T>(DocumentKey key) where T : class
    {
        if (loaded.TryGetValue(key, out var entry)) return (T)entry.Document;
        return IsRemoved(key) || database.Read(key) is not { } body ? null : (T)Load(key, body);
    }

    private void Touch(DocumentKey key)
    {
        if (before is null || before.ContainsKey(key)) return;
        before[key] = loaded.TryGetValue(key, out var entry) ? entry with { Document = DeepCopy.Of(entry.Document) } : null;
    }

    private List<DocumentKey> LoadAll(IEnumerable<(DocumentKey Key, byte[] Body)> rows, Func<DocumentKey, bool> belongs)
    {
        foreach (var (key, body) in rows.Where(row => !IsRemoved(row.Key) && kinds.Find(row.Key.Kind) is not null))
        {
            Touch(key);
            if (!loaded.ContainsKey(key)) Load(key, body);
        }
        var keys = loaded.Keys.Where(belongs).ToList();
        keys.ForEach(Touch);
        return keys;
    }

    private object Load(DocumentKey key, byte[] body)
    {
        var document = JsonSerializer.Deserialize(body, kinds.Find(key.Kind)!.Type, Wire.Options)
            ?? throw new InvalidDataException($"The stored {key.Kind} of {key.Owner} is empty.");
        loaded[key] = new Entry(document, body);
        return document;
    }

    private bool IsRemoved(DocumentKey key) => removed.Contains(key) || removedOwners.Contains(key.Owner);

    private DocumentKey KeyOf<T>(string owner, string part) => new(kinds[typeof(T)].Name, owner, part);

    private sealed record Entry(object Document, byte[]? Stored);
}
