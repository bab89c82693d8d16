/*
 * Checks a picture cache that keeps files and an index on disk: what survives a restart, what
 * counts as gone, and what is accepted from a server. Open makes a new cache object over the same
 * "Banners" folder, so a second Open stands for the next start of the program and sees only what
 * the first has written. The download test runs a local HTTP server through Serve and polls with
 * Frame, because results arrive on the stage's main thread. Dispose closes that server after the
 * test.
 */
using System.Net;
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Timing;
using Marvet.Await;
using Marvet.Cache;
using Marvet.MarvetCode.Networking;
using SkiaSharp;

namespace Halvorn.Tests.Publisher.Utility;

public sealed class TextureCacheTests : IDisposable
{
    private const string Address = "http://content/banner.png";

    private readonly Stage stage = new();
    private readonly Sprite red = Plain(SKColors.Red), blue = Plain(SKColors.Blue);
    private HttpListener? server;

    public void Dispose() => server?.Close();

    [Fact]
    public void Pictures_are_there_at_the_next_start()
    {
        var first = Open();
        first.AddToCache(Address, red);
        // The address is already cached, so blue is not taken and red is still found below.
        first.AddToCache(Address, blue);
        first.AddToCache("http://content/photo.jpg", blue);

        var second = Open();
        Assert.True(second.TryGetCachedEntity(Address, out var picture));
        // Column 9 lies outside the 4 by 4 picture and gives the empty colour.
        Assert.Equal((SKColors.Red, SKColor.Empty), (picture.ColourAt(1, 1), picture.ColourAt(9, 1)));
        // The file format follows the ending of the address: a PNG file has P as its second byte,
        // a JPEG file starts with 0xFF.
        Assert.Equal((byte)'P', File.ReadAllBytes(second.GetCachedFile(Address))[1]);
        Assert.Equal(0xFF, File.ReadAllBytes(second.GetCachedFile("http://content/photo.jpg"))[0]);

        second.RemoveFromCache(Address);
        Assert.False(second.TryGetCachedEntity(Address, out _));
        second.ClearCache();
        Assert.Empty(Directory.GetFiles(second.PathToCache));
    }

    [Fact]
    public void A_file_that_was_changed_or_taken_over_counts_as_gone()
    {
        var cache = Open();
        cache.AddToCache(Address, red);
        var file = cache.GetCachedFile(Address);
        // One more byte at the end is enough for the file no longer to match its entry in the
        // index.
        File.WriteAllBytes(file, [.. File.ReadAllBytes(file), 0]);
        Assert.False(cache.HasCached(Address));
        // Unlike a second picture for a valid entry, this one is taken, and it replaces the old
        // entry instead of adding another.
        cache.AddToCache(Address, blue);
        Assert.True(cache.TryGetCachedEntity(Address, out var picture));
        Assert.Equal(SKColors.Blue, picture.ColourAt(0, 0));
        Assert.Single(cache.GetCachedEntities());
    }

    [Fact]
    public void What_has_expired_is_cleaned_up()
    {
        var cache = Open();
        var now = stage.World.Clock.UtcNow;
        cache.AddToCache("old", red, now.AddSeconds(-1));
        cache.AddToCache("young", red, now.AddHours(1));
        cache.AddToCache("ageless", red);
        cache.AddToCache("odd", red, now.AddHours(1));
        // Entries come in the order they were added, so 3 is "odd". The list hands out the live
        // entries, and a date that cannot be read counts as expired.
        cache.GetCachedEntities()[3].ExpireDate = "31.02.2020 14h";
        cache.CleanUpCache();
        // Read through a new cache, which shows that the clean-up also wrote the index.
        Assert.Equal(["young", "ageless"], Open().GetCachedEntities().Select(entity => entity.Url));
        Assert.False(File.Exists(cache.GetCachedFile("old")));
    }

    /// <summary>
    /// The name "streamed" can come only from the override in Streaming, so it tells which way the
    /// picture was loaded. When broken, that override passes on to the base method, and the picture
    /// must still be found.
    /// </summary>
    [Theory]
    [InlineData(false, "streamed")]
    [InlineData(true, "")]
    public void A_cache_that_reads_streams_falls_back_to_bytes(bool broken, string name)
    {
        var cache = stage.World.Create("module").Add(new Streaming(broken));
        cache.LoadCache("Banners");
        cache.AddToCache(Address, red);
        Assert.True(cache.TryGetCachedEntity(Address, out var picture));
        Assert.Equal(name, picture.Name);
    }

    /// <summary>
    /// The first index breaks off in the middle, the second is valid JSON without a list. Neither
    /// may throw; both lead to an empty cache.
    /// </summary>
    [Theory]
    [InlineData("{\"CachedFiles\":[{\"Obj\":null},")]
    [InlineData("{\"CachedFiles\":null}")]
    public void A_broken_index_is_started_anew(string index)
    {
        var cache = Open();
        cache.AddToCache(Address, red);
        // Pins the names and order of the first fields, since an index already on disk must stay
        // readable.
        Assert.StartsWith("{\"CachedFiles\":[{\"Obj\":{\"ExpireDate\":\"\",\"Hash\":\"", File.ReadAllText(cache.PathToCacheConfig));
        File.WriteAllText(cache.PathToCacheConfig, index);
        Assert.Empty(Open().GetCachedEntities());
    }

    /// <summary>
    /// File names are derived from these hashes. With another hash, files already stored would no
    /// longer be found.
    /// </summary>
    [Theory]
    [InlineData("", "162A16FE")]
    [InlineData("a", "162CB7BD")]
    [InlineData("http://content/banner.png", "9F1C8963")]
    public void Files_keep_their_names(string url, string name) => Assert.Equal(name, Open().GetUrlHash(url));

    [Fact]
    public void Only_pictures_are_kept_from_what_servers_answer()
    {
        // "/lost" sends a proper picture, so only its status can rule it out; the page has a good
        // status, so only its content can.
        var address = Serve(path => path switch
        {
            "/picture" => (200, red.Write()),
            "/lost" => (404, red.Write()),
            _ => (200, "<html>Log in first.</html>"u8.ToArray()),
        });
        var cache = Open();
        var fetched = new List<string>();
        cache.EventFileDownloaded += (url, _) => fetched.Add(url);
        foreach (var path in (string[])["lost", "page", "picture"]) cache.DownloadToCache(address + path);
        Assert.True(SpinWait.SpinUntil(() => { Frame(); return fetched.Count > 0; }, TimeSpan.FromSeconds(10)));
        // A few more frames, so that a wrongly accepted answer would still have a chance to be
        // reported.
        for (var i = 0; i < 3; i++) Frame();
        Assert.Equal([address + "picture"], fetched);
        Assert.Equal([address + "picture"], cache.GetCachedEntities().Select(entity => entity.Url));

        Assert.Equal((true, false, false), (IsReachable(address + "picture"), IsReachable(address + "lost"), IsReachable("no address")));
    }

    private bool IsReachable(string url)
    {
        var reachable = NetworkHelper.IsUrlReachable(url).GetAwaiter();
        // Polled instead of blocked on, because a blocked thread could not run the main thread's
        // work in Frame. An address that cannot be parsed must end as false, not as an exception.
        Assert.True(SpinWait.SpinUntil(() => { Frame(); return reachable.IsCompleted; }, TimeSpan.FromSeconds(10)));
        return reachable.GetResult();
    }

    /// <summary>
    /// Work queued for the main thread runs first, so that the frame after it already sees the
    /// results.
    /// </summary>
    private void Frame()
    {
        stage.World.System<MainThread>().Run();
        stage.Frame();
    }

    private TextureCache Open()
    {
        var cache = stage.World.Create("module").Add<TextureCache>();
        cache.LoadCache("Banners");
        return cache;
    }

    /// <summary>
    /// Returns the base address with its closing slash, so callers append a bare path. Ports are
    /// tried upwards from 18800 until one is free, each with a new listener, since a failed one is
    /// not started again.
    /// </summary>
    private string Serve(Func<string, (int Status, byte[] Body)> answer)
    {
        string address;
        for (var port = 18800; ; port++)
        {
            server = new HttpListener();
            server.Prefixes.Add(address = $"http://127.0.0.1:{port}/");
            try
            {
                server.Start();
                break;
            }
            catch (HttpListenerException) { }
        }
        // Answers one request after another in the background while the test goes on.
        Task.Run(async () =>
        {
            while (server.IsListening)
            {
                var context = await server.GetContextAsync();
                var (status, body) = answer(context.Request.Url!.AbsolutePath);
                context.Response.StatusCode = status;
                // An answer to HEAD carries no body in HTTP, just the status.
                if (context.Request.HttpMethod != "HEAD") context.Response.OutputStream.Write(body);
                context.Response.Close();
            }
        });
        return address;
    }

    private static Sprite Plain(SKColor colour)
    {
        using var bitmap = new SKBitmap(4, 4);
        bitmap.Erase(colour);
        return new Sprite("", SKImage.FromBitmap(bitmap));
    }

    private sealed class Streaming(bool broken) : TextureCache
    {
        protected override bool UseStream => true;

        protected override Sprite? ObjectFromStream(Stream stream) =>
            broken ? base.ObjectFromStream(stream) : new Sprite("streamed", SKImage.FromEncodedData(stream));
    }
}
