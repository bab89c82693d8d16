/*
 * Keeps the answer for one key, so that repeated requests share one query or need none. The
 * constructor restores an answer from the files if its expiration allows; after that only Flush
 * touches them. State changes go through Hold, which swaps all fields and raises version, and a
 * query's callbacks compare version to learn whether they still matter. Waiters share the channel
 * in nextValue and are told only after Hold, so that whatever they call finds the new state.
 */
using System.Diagnostics.CodeAnalysis;
using Halvorn.Engine.Logging;
using Marvet.Await;
using Marvet.Caching.Serializers;
using Marvet.FileProvider;
using Marvet.FileProvider.Extensions;
using Marvet.Services.Validation;

namespace Marvet.Caching.Single;

/// <summary>
/// Remembers one answer, in memory and in two files of a directory. Who asks for the same while the answer is on its way waits with
/// the others; who asks for something else sends them away. An answer that is in memory serves however old it gets.
/// </summary>
public class SingleValueCache<TKey, TValue> : IAsyncCache<TKey, TValue>
{
    private const string MetaFile = "meta", ValueFile = "value";

    private readonly IDirectory baseDirectory;
    private readonly IEqualityComparer<TKey> keyComparer;
    private readonly ISerializer<TValue> valueSerializer;
    private readonly ISerializer<(TKey, ICacheExpiration?)> metaSerializer;
    private Status status;
    private TKey? key;
    private TValue? value;
    private ICacheExpiration? expiration;
    private BasicAwaitable<TValue>? nextValue;

    /// <summary>Rises with each change. An answer to what was asked before that comes too late.</summary>
    private int version;

    public SingleValueCache(IDirectory baseDirectory, ISerializer<TValue>? valueSerializer = null) : this(
        baseDirectory,
        EqualityComparer<TKey>.Default,
        valueSerializer ?? new ObjectJsonSerializer<TValue>(),
        new ObjectJsonSerializer<(TKey, ICacheExpiration?)>()) { }

    public SingleValueCache(
        IDirectory baseDirectory,
        IEqualityComparer<TKey> keyComparer,
        ISerializer<TValue> valueSerializer,
        ISerializer<(TKey, ICacheExpiration?)> metaSerializer)
    {
        Guard.That(baseDirectory, nameof(baseDirectory)).NotNull();
        Guard.That(valueSerializer, nameof(valueSerializer)).NotNull();
        Guard.That(keyComparer, nameof(keyComparer)).NotNull();
        (this.baseDirectory, this.keyComparer, this.valueSerializer, this.metaSerializer) =
            (baseDirectory, keyComparer, valueSerializer, metaSerializer);
        baseDirectory.Create();
        // The meta file goes first: if it is missing, unreadable or expired, the value is not read
        // at all. A null expiration does not match the pattern either, so such an answer is not
        // restored.
        if (TryLoad(MetaFile, metaSerializer, out var meta) && meta.Item2 is { IsExpired: false }
            && TryLoad(ValueFile, valueSerializer, out var stored)) Hold(Status.Cached, meta.Item1, stored, meta.Item2);
    }

    private enum Status { Empty, Cached, Pending }

    public virtual IAwaitable<TValue> GetCachedOrQueryAsync(
        TKey key, Func<TKey, IAwaitable<(TValue Value, ICacheExpiration? Expiration)>> query)
    {
        if (TryGetCachedOrPending(key, out var known)) return known;
        // The query runs before anything changes here, so if it throws, the earlier state stays.
        // nextValue is read only afterwards, since the query may itself use this cache.
        var answer = query(key);
        var (earlier, channel) = (nextValue, new BasicAwaitable<TValue>());
        Hold(Status.Pending, key, next: channel);
        // From an empty start, asking for A raises version to 1, then asking for B raises it to 2
        // and cancels A. A's answer finds 1 against 2 and is dropped. The number is taken before
        // Cancel, whose waiters may ask again and raise version.
        var asked = version;
        Cancel(earlier);
        answer.Await(
            result =>
            {
                if (asked == version) Insert(key, result.Value, result.Expiration);
            },
            error =>
            {
                // Whatever raised version also answers or cancels this channel, so nobody is left
                // to tell.
                if (asked != version) return;
                Hold(Status.Empty);
                channel.SetFailed(error);
            });
        return channel;
    }

    /// <summary>Asks nobody.</summary>
    public virtual bool TryGetCachedOrPending(TKey key, [NotNullWhen(true)] out IAwaitable<TValue>? awaitable)
    {
        // The status comes first because an empty cache holds the default key: with int keys, 0
        // would otherwise match.
        var known = status != Status.Empty && keyComparer.Equals(this.key, key);
        awaitable = !known ? null : status == Status.Pending ? nextValue : new CompletedAwaitable<TValue>(value!);
        return known;
    }

    /// <summary>As if a query had brought it.</summary>
    public virtual void Insert(TKey key, TValue value, ICacheExpiration? expiration)
    {
        // Both are read before Hold overwrites them. Waiters get the value only if it is for their
        // key; their own query's answer then comes too late.
        var (waiting, awaited) = (nextValue, keyComparer.Equals(this.key, key));
        Hold(Status.Cached, key, value, expiration);
        if (awaited) waiting?.SetResult(value);
        else Cancel(waiting);
    }

    /// <summary>Forgets what it holds; its files stay until the next <see cref="Flush"/>.</summary>
    public virtual void Clear()
    {
        var waiting = nextValue;
        Hold(Status.Empty);
        Cancel(waiting);
    }

    /// <summary>
    /// An empty cache deletes its directory with all in it, a pending one leaves the files
    /// untouched, and a held answer is written over both.
    /// </summary>
    public virtual void Flush()
    {
        switch (status)
        {
            case Status.Empty: baseDirectory.Delete(recursive: true); break;
            case Status.Pending: Log.Warning("Attempted to flush cache while value was still pending"); break;
            default:
                Write(MetaFile, (key!, expiration), metaSerializer);
                Write(ValueFile, value!, valueSerializer);
                break;
        }
    }

    /// <summary>
    /// Arguments left out reset their fields, so a caller that still needs the old channel must
    /// read nextValue first.
    /// </summary>
    private void Hold(
        Status status, TKey? key = default, TValue? value = default, ICacheExpiration? expiration = null,
        BasicAwaitable<TValue>? next = null)
    {
        version++;
        (this.status, this.key, this.value, this.expiration, nextValue) = (status, key, value, expiration, next);
    }

    /// <summary>Sends away those who wait. What they fail with then is not for whoever asked for something else.</summary>
    private static void Cancel(BasicAwaitable<TValue>? waiting)
    {
        try { waiting?.SetFailed(new OperationCanceledException("SingleValueCache cancelled operation on new key")); }
        catch (Exception error) { Log.Exception(error); }
    }

    /// <summary>
    /// False if the file is missing or if opening or reading it throws; the constructor then starts
    /// empty instead of failing.
    /// </summary>
    private bool TryLoad<T>(string name, ISerializer<T> serializer, out T item)
    {
        item = default!;
        try
        {
            var file = baseDirectory.GetFile(name);
            if (!file.Exists) return false;
            item = serializer.Deserialize(file.OpenRead());
            return true;
        }
        catch (Exception error)
        {
            Log.Warning($"Exception occured while deserializing {name} of type {typeof(T).FullName}: {error}");
            return false;
        }
    }

    private void Write<T>(string name, T item, ISerializer<T> serializer)
    {
        try
        {
            using var stream = baseDirectory.GetFile(name).OpenWriteTruncate();
            serializer.Serialize(stream, item);
        }
        catch (Exception error) { Log.Warning($"Exception occured while serializing {name} of type {typeof(T).FullName}: {error}"); }
    }
}
