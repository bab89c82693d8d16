/*
 * Checks a cache that holds one value for one key, in memory and in a zip archive under the
 * stage's folder. Open makes a new cache over the same "lists" directory, so a second one reads
 * what the first has flushed, as a later run would. Listen asks for a key and notes the outcome in
 * heard, while asked records the queries that really went out. Tests steer the moment of the
 * answer through the shared field answer.
 */
using Halvorn.Engine.Logging;
using Marvet.Await;
using Marvet.Caching;
using Marvet.Caching.Expiration;
using Marvet.Caching.Extensions;
using Marvet.Caching.Serializers;
using Marvet.Caching.Single;
using Marvet.Data;
using Marvet.FileProvider;
using Marvet.FileProvider.Cryptography;
using Marvet.FileProvider.Extensions;
using Marvet.FileProvider.Zip;

namespace Halvorn.Tests.Publisher.Services;

[Collection(LogRecorder.Turns)]
public sealed class CachingTests : IDisposable
{
    private readonly Stage stage = new();
    private readonly IFileProvider files;
    /// <summary>
    /// Both providers reach the same archive. Writing through files leaves the digest as it was,
    /// while writing through guarded renews it.
    /// </summary>
    private readonly IFileProvider guarded;
    private readonly List<string> asked = [], heard = [];
    /// <summary>
    /// The query callbacks read this field when they run, so a new object here affects later
    /// queries and leaves those under way with the old one.
    /// </summary>
    private BasicAwaitable<(List<string>, ICacheExpiration?)> answer = new();

    public CachingTests()
    {
        files = ZipFileProvider.FromPath(Path.Combine(stage.Folder, "cache.zip"));
        guarded = new ChecksumFileProvider(files, "SHA1");
    }

    public void Dispose() => guarded.Dispose();

    [Fact]
    public void Who_asks_for_the_same_waits_for_the_same_answer()
    {
        var cache = Open<string>();
        Listen(cache, "a");
        Listen(cache, "a");
        answer.SetResult((["x"], null));
        // The first two calls wait on one pending query, and this third finds its value in the
        // cache. That is why asked holds a single "a".
        Listen(cache, "a");
        Assert.Equal(["a"], asked);
        Assert.Equal(["a: x", "a: x", "a: x"], heard);
    }

    [Fact]
    public void Who_asks_for_something_else_sends_the_others_away()
    {
        var cache = Open<string>();
        Listen(cache, "a");
        // Kept so that it can still complete after "b" has displaced it. Its listener has by then
        // been told of the cancelling.
        var late = answer;
        answer = new();
        Listen(cache, "b");
        Assert.Equal(["a: SingleValueCache cancelled operation on new key"], heard);
        late.SetResult((["late"], null));
        answer.SetFailed(new Exception("on purpose"));
        Assert.Equal("b: on purpose", heard[^1]);

        // The failure was not kept as an answer, so "b" can be pending once more, and Clear has
        // something to cancel.
        answer = new();
        Listen(cache, "b");
        cache.Clear();
        Assert.StartsWith("b: SingleValueCache cancelled", heard[^1]);
        Assert.False(cache.TryGetCachedOrPending("b", out _));
    }

    [Theory]
    [InlineData(27, true)]
    [InlineData(29, false)]
    public void An_answer_serves_the_next_runs_until_it_runs_out(int days, bool known)
    {
        var cache = Open<Unit>();
        cache.Insert(Unit.Value, ["x", "y"], CacheExpiration.AfterDelay(TimeSpan.FromDays(28)));
        cache.Flush();
        // The expiry is stored as whole seconds since the Unix epoch. The cast drops any fraction.
        var end = (long)(stage.World.Clock.UtcNow.AddDays(28) - DateTime.UnixEpoch).TotalSeconds;
        const string type = "Marvet.Caching.Expiration.TtlCacheExpiration, Marvet.Caching";
        // With four dollar signs only fourfold braces are filled in, and shorter runs are plain
        // JSON. Of the seven braces at the end, four close the placeholder and three belong to the
        // text.
        Assert.Equal($$$$"""{"Item1":{},"Item2":{"$type":"{{{{type}}}}","Expiration":{"Value":{{{{end}}}}}}}""", Text("meta"));

        // The value lives for 28 days, so day 27 still finds x and y, and day 29 has to take the
        // new answer.
        stage.Frame(days * 24 * 60 * 60);
        answer.SetResult((["new"], null));
        Open<Unit>().GetCachedOrQueryAsync(() => answer).Await(lines => heard.AddRange(lines));
        Assert.Equal(known ? ["x", "y"] : ["new"], heard);
    }

    [Theory]
    [InlineData("value", "\"x\"", "\"z\"")]
    [InlineData("meta", "Marvet.Caching.Expiration.TtlCacheExpiration", "System.IO.FileInfo")]
    public void Damaged_or_foreign_files_count_for_nothing(string name, string from, string to)
    {
        using var log = new LogRecorder();
        var cache = Open<Unit>();
        cache.Insert(Unit.Value, ["x"], CacheExpiration.AfterDelay(TimeSpan.FromDays(28)));
        cache.Flush();
        // In meta only the type's name changes. The assembly name after the comma stays.
        var text = Text(name).Replace(from, to);
        // A changed value keeps the old digest; a foreign type comes with a right one.
        var file = (name == "value" ? files : guarded).GetFile($"lists/{name}");
        using (var writer = new StreamWriter(file.OpenWriteTruncate())) writer.Write(text);

        // A new cache has nothing in memory, so it must read the changed files. It reports a miss
        // and logs a warning instead of throwing.
        Assert.False(Open<Unit>().TryGetCachedOrPending(Unit.Value, out _));
        Assert.True(log.Has(LogType.Warning, $"Exception occured while deserializing {name}"));
    }

    [Fact]
    public void Lists_come_back_whatever_their_place_declares()
    {
        var serializer = new ObjectJsonSerializer<IReadOnlyList<Offer>>(new KnownTypes(typeof(Bargain)));
        var cache = new SingleValueCache<Unit, IReadOnlyList<Offer>>(guarded.GetDirectory("lists"), serializer);
        // The two offers hold different list classes behind the same interface, and the second is
        // a subtype that the serializer knows from KnownTypes. Both the items and the subtype must
        // survive.
        Offer[] offers = [new(new List<string> { "a" }), new Bargain(["b", "c"])];
        cache.Insert(Unit.Value, offers.ToList(), CacheExpiration.AfterDelay(TimeSpan.FromDays(1)));
        cache.Flush();

        Assert.True(new SingleValueCache<Unit, IReadOnlyList<Offer>>(guarded.GetDirectory("lists"), serializer)
            .TryGetCachedOrPending(Unit.Value, out var kept));
        var read = kept.GetAwaiter().GetResult().Select(offer => $"{offer.GetType().Name} {string.Concat(offer.Items)}");
        Assert.Equal(["Offer a", "Bargain bc"], read);
    }

    [Fact]
    public void Dictionaries_and_sets_come_back_whatever_their_place_declares()
    {
        var serializer = new ObjectJsonSerializer<IReadOnlyDictionary<DateTime, Shelf>>(new KnownTypes(typeof(Bargain)));
        // Equality of DateTime goes by ticks, so the lookup after reading succeeds only if the 9
        // milliseconds survive as part of the key.
        var day = new DateTime(2031, 4, 5, 6, 7, 8, 9, DateTimeKind.Utc);
        var shelf = new Shelf(new Dictionary<DayOfWeek, Offer> { [DayOfWeek.Friday] = new Bargain(["b"]) }, new HashSet<int> { 3 });
        using var file = new MemoryStream();
        serializer.Serialize(file, new Dictionary<DateTime, Shelf> { [day] = shelf });
        // Writing leaves the stream at its end, so it is rewound before reading.
        file.Position = 0;

        var read = serializer.Deserialize(file)[day];
        Assert.Equal(["b"], Assert.IsType<Bargain>(read.Offers[DayOfWeek.Friday]).Items);
        Assert.Equal([3], read.Sold);
    }

    [Fact]
    public void Only_what_is_there_is_written()
    {
        using var log = new LogRecorder();
        var cache = Open<string>();
        Listen(cache, "a");
        // Flushing while the query is pending writes no file and logs a warning. The same call
        // works once the answer is there.
        cache.Flush();
        Assert.True(log.Has(LogType.Warning, "Attempted to flush cache while value was still pending"));
        Assert.False(files.GetFile("lists/meta").Exists);
        answer.SetResult((["x"], null));
        cache.Flush();
        // An answer without expiration is stored with null in its place.
        Assert.EndsWith("\"Item2\":null}", Text("meta"));
        cache.Clear();
        cache.Flush();
        Assert.False(files.GetFile("lists/meta").Exists);

        // The null cache keeps nothing, so the same key is asked for a second time.
        Listen(new NullCache<string, List<string>>(), "a");
        Assert.Equal(["a", "a"], asked);
    }

    private SingleValueCache<TKey, List<string>> Open<TKey>() => new(guarded.GetDirectory("lists"));

    private string Text(string name)
    {
        using var reader = new StreamReader(guarded.GetFile($"lists/{name}").OpenRead());
        return reader.ReadToEnd();
    }

    /// <summary>
    /// Answers and errors go into the same list with the key in front, so their order can be
    /// checked too.
    /// </summary>
    private void Listen(IAsyncCache<string, List<string>> cache, string key) =>
        cache.GetCachedOrQueryAsync(key, wanted => { asked.Add(wanted); return answer; })
            .Await(lines => heard.Add($"{key}: {string.Join(' ', lines)}"), error => heard.Add($"{key}: {error.Message}"));

    private sealed record Shelf(IReadOnlyDictionary<DayOfWeek, Offer> Offers, IReadOnlySet<int> Sold);

    private record Offer(IReadOnlyList<string> Items);

    private sealed record Bargain(IReadOnlyList<string> Items) : Offer(Items);
}
