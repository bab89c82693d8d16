/*
 * Checks the services that reach outside the world: preferences, written files, logins, pictures,
 * web calls and bundles. Each test has its own world, a temporary data folder and a web server on
 * this machine. Answer serves requests in the background, while Finish sends a call and WaitFor
 * runs the main thread's work on the test's own thread until the call is done. Log entries gather
 * in warnings until Dispose takes the handler away.
 */
using System.Globalization;
using System.IO.Compression;
using System.Net;
using System.Text;
using Halvorn.Engine.Assets;
using Halvorn.Engine.Device;
using Halvorn.Engine.Logging;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;
using SkiaSharp;

namespace Halvorn.Tests.Engine;

public sealed class DeviceTests : IDisposable
{
    /// <summary>Each test takes a new one: there may still be a connection to the server of the last.</summary>
    private static int port = 18700;

    private readonly World world = new(new Clock(new DrivenTime(DateTimeOffset.UnixEpoch)));
    private readonly string folder = Directory.CreateTempSubdirectory("engine-tests-").FullName;
    private readonly List<string> warnings = [];
    private readonly HttpListener server = new();
    private readonly string address;

    public DeviceTests()
    {
        Log.BeginOnThisThread();
        // What other tests have left in the log is none of these tests' business.
        Log.DeliverPending();
        Log.Received += Note;
        world.System<Folders>().Data = folder;
        // A port that is taken makes Start throw, and the loop tries the next number. The prefixes
        // are cleared each time, so that the refused address is not asked for again.
        while (true)
        {
            server.Prefixes.Clear();
            server.Prefixes.Add(address = $"http://127.0.0.1:{++port}/");
            try
            {
                server.Start();
                break;
            }
            catch (HttpListenerException) { }
        }
    }

    /// <summary>
    /// The log outlives the test, so the handler must go, or it would hold this instance and note
    /// the entries of later tests.
    /// </summary>
    public void Dispose()
    {
        Log.Received -= Note;
        server.Close();
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>
    /// The country is dropped, as de-AT gives German, but for Chinese the variant has to be found:
    /// zh-CN names no script and still means the simplified one. A language without an entry gives
    /// Unknown.
    /// </summary>
    [Theory]
    [InlineData("de-AT", SystemLanguage.German)]
    [InlineData("vi", SystemLanguage.Vietnamese)]
    [InlineData("nb-NO", SystemLanguage.Norwegian)]
    [InlineData("zh-CN", SystemLanguage.ChineseSimplified)]
    [InlineData("zh-Hant-HK", SystemLanguage.ChineseTraditional)]
    [InlineData("cy-GB", SystemLanguage.Unknown)]
    public void The_language_is_known_without_its_country(string culture, SystemLanguage language) =>
        Assert.Equal(language, new Machine { Language = CultureInfo.GetCultureInfo(culture) }.SystemLanguage);

    [Fact]
    public void Preferences_keep_their_kinds_between_runs()
    {
        var first = world.System<Preferences>();
        first.Set("name", "Füchsin");
        first.Set("level", 7);
        first.Set("volume", 0.1f);
        // A fraction without decimals may look like a whole number in the file and must still come
        // back as a fraction.
        first.Set("whole", 1f);
        first.Set("gone", 1);
        first.Delete("gone");
        first.Save();

        // A second object on the same file sees only what Save has written, not what the first has
        // in memory.
        var second = new Preferences(Path.Combine(folder, "preferences.json"));
        Assert.Equal(("Füchsin", 7, 0.1f, 1f), (second.Text("name"), second.Whole("level"), second.Fraction("volume"), second.Fraction("whole")));
        // A number asked for as text gives the empty default rather than "7", and a missing key
        // gives the default handed in.
        Assert.Equal((false, "", 5), (second.Has("gone"), second.Text("level"), second.Whole("gone", 5)));
        Assert.Empty(warnings);
    }

    [Fact]
    public void Damaged_preferences_start_afresh_with_a_warning()
    {
        var file = Path.Combine(folder, "damaged.json");
        // The contents are nothing at all, a text cut off, a list instead of an object, a value of
        // no known kind, and null.
        foreach (var content in new[] { "", "{\"name\":\"Fe", "[]", "{\"name\":[1]}", "null" })
        {
            File.WriteAllText(file, content);
            var preferences = new Preferences(file);
            Assert.False(preferences.Has("name"));
            preferences.Set("name", "new");
            preferences.Save();
            // Reading the saved file again must add no warning, or the count at the end would
            // exceed one for each of the five contents.
            Assert.Equal("new", new Preferences(file).Text("name"));
        }
        Assert.Equal(5, warnings.Count);
    }

    [Fact]
    public void Of_what_changes_faster_than_the_disk_writes_the_newest_stays()
    {
        var (scribe, file) = (world.System<Scribe>(), Path.Combine(folder, "often.txt"));
        // Writes to the same file may overtake the disk, so those in between can be left out, but
        // never the last.
        for (var i = 0; i < 500; i++) scribe.Write(file, Encoding.UTF8.GetBytes($"{i}"));
        scribe.Finish();
        Assert.Equal("499", File.ReadAllText(file));
        // Writing no bytes removes the file instead of leaving an empty one.
        scribe.Write(file, []);
        scribe.Finish();
        Assert.False(File.Exists(file));

        // A folder of the same name makes the write fail, which must end in one warning and not in
        // an exception from Finish.
        Directory.CreateDirectory(file);
        scribe.Write(file, "in the way"u8);
        scribe.Finish();
        // The entry about the failure reaches Note only when pending ones are delivered.
        Log.DeliverPending();
        Assert.Single(warnings, static told => told.StartsWith("often.txt", StringComparison.Ordinal));
    }

    [Fact]
    public void A_login_is_stored_so_that_nobody_else_reads_it()
    {
        var store = world.System<SecretStore>();
        Assert.Null(store.Read());
        store.Write("keeper", "s3cret-word");
        // A new store on the same folder must read the login, so whatever is needed for that lies
        // in the folder and not just in memory.
        Assert.Equal(("keeper", "s3cret-word"), new SecretStore(folder).Read());
        foreach (var file in Directory.GetFiles(folder))
        {
            Assert.DoesNotContain("s3cret-word", File.ReadAllText(file));
            // Elsewhere than on Windows the file mode must give reading and writing to the owner
            // and nothing to others.
            if (!OperatingSystem.IsWindows()) Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(file));
        }
        store.Delete();
        Assert.False(store.Exists);
    }

    [Fact]
    public void Pictures_of_the_same_moment_get_files_of_their_own()
    {
        var album = world.System<Album>();
        album.Folder = Path.Combine(folder, "pictures");
        using var picture = new SKBitmap(3, 2);
        // The driven time stands still at the Unix epoch, so both pictures have the same second in
        // their names and the later one gets a number.
        string[] files = [album.Save(picture), album.Save(picture)];
        Assert.Equal(["1970-01-01 00.00.00.png", "1970-01-01 00.00.00 (2).png"], files.Select(Path.GetFileName));
        using var saved = SKBitmap.Decode(files[1]);
        Assert.Equal((3, 2), (saved.Width, saved.Height));
    }

    [Fact]
    public void The_machine_keeps_its_identity_with_the_data_folder()
    {
        var id = world.System<Machine>().Id;
        Assert.Equal(id, new Machine().Id);
        // The new Machine is handed no folder, yet its identity changes with the one set here, so
        // the identity belongs to the data folder and not to the object.
        world.System<Folders>().Data = Path.Combine(folder, "other");
        Assert.NotEqual(id, new Machine().Id);
    }

    [Theory]
    [InlineData("https://example.org/a?b=c", true)]
    [InlineData("file:///etc/passwd", false)]
    [InlineData("$(touch x)", false)]
    [InlineData("", false)]
    public void Only_web_pages_are_opened(string page, bool opened)
    {
        // Show is replaced so that no browser starts. It agrees to everything, so a false can only
        // come from the check in Open.
        var browser = new Browser { Show = _ => true };
        Assert.Equal(opened, browser.Open(page));
    }

    [Fact]
    public void A_question_reaches_the_server_and_its_answer_the_main_thread()
    {
        Answer(async context =>
        {
            using var body = new StreamReader(context.Request.InputStream);
            // The server sends back what it was asked, so the client's text shows method, type,
            // cookie and body at once.
            var text = $"{context.Request.HttpMethod} {context.Request.ContentType} {context.Request.Headers["Cookie"]} {await body.ReadToEndAsync()}";
            context.Response.Headers["Set-Cookie"] = "a=1";
            context.Response.Headers["Content-Encoding"] = "gzip";
            // The zip stream is disposed when the handler ends, which writes its last bytes before
            // Answer closes the response.
            using var zip = new GZipStream(context.Response.OutputStream, CompressionLevel.Fastest);
            zip.Write(Encoding.UTF8.GetBytes(text));
        });
        var threads = new List<int>();
        var call = new HttpCall(address, body: "hällo"u8.ToArray()) { Headers = { ["Content-Type"] = "application/json", ["Cookie"] = "b=2; " } };
        // The callback notes its thread, which must be the one that waits here and not one from
        // the pool.
        Finish(call.OnDone(_ => threads.Add(Environment.CurrentManagedThreadId)));

        Assert.Equal((null, 200, "POST application/json b=2; hällo"), (call.Error, call.Status, call.Text));
        // Names of headers are found whatever their case.
        Assert.Equal("a=1", call.AnswerHeaders["set-cookie"]);
        Assert.Equal([Environment.CurrentManagedThreadId], threads);
        // The two spaces show an empty cookie: the a=1 from the answer before is not sent back by
        // itself. In the form & becomes %26 and a space becomes a plus.
        Assert.Equal("POST application/x-www-form-urlencoded  b=%26&a=1+2", Finish(HttpCall.Form(address, new("b", "&"), new("a", "1 2"))).Text);
    }

    [Fact]
    public void Refusals_silence_and_impatience_are_told_apart()
    {
        Answer(context =>
        {
            if (context.Request.Url!.AbsolutePath == "/slow") return Task.Delay(3000);
            context.Response.StatusCode = 404;
            return Task.CompletedTask;
        });
        var refused = Finish(new HttpCall(address));
        // A server that says 404 has been reached, so Error is set but Unreachable is not.
        Assert.Equal((404, false), (refused.Status, refused.Unreachable));
        Assert.NotNull(refused.Error);
        Assert.True(Finish(new HttpCall("http://127.0.0.1:1/")).Unreachable);
        // The server waits 3 seconds and the call only 0.1, so the call gives up first.
        Assert.Equal("Request timeout", Finish(new HttpCall(address + "slow") { Patience = 0.1 }).Error);
        Assert.NotNull(Finish(new HttpCall("file:///etc/hostname")).Error);

        var aborted = world.System<Http>().Send(new HttpCall(address + "slow").OnDone(_ => Assert.Fail("Nobody waits any more.")));
        // Abort makes the call done at once and must not run its callback, which would fail the
        // test.
        aborted.Abort();
        Assert.True(aborted.Done);
    }

    [Fact]
    public void An_answer_may_take_longer_than_the_patience_as_long_as_it_goes_on()
    {
        Answer(async context =>
        {
            // Six parts with 250 milliseconds after each take 1.5 seconds, longer than the
            // patience of 1. The call succeeds because patience counts the silence between parts
            // and not the whole duration. Six times four bytes make 24.
            for (var part = 0; part < 6; part++)
            {
                await context.Response.OutputStream.WriteAsync("lion"u8.ToArray());
                await Task.Delay(250);
            }
        });
        var call = Finish(new HttpCall(address) { Patience = 1 });
        Assert.Equal((null, 24), (call.Error, call.Bytes.Length));
    }

    [Fact]
    public void A_bundle_is_fetched_once_checked_and_replaced_by_its_next_version()
    {
        var asked = 0;
        var (lion, wolf) = (Pack("lion"), Pack("wolf"));
        Answer(context =>
        {
            asked++;
            return context.Response.OutputStream.WriteAsync(context.Request.Url!.AbsolutePath == "/lion" ? lion.Archive : wolf.Archive).AsTask();
        });

        Assert.Equal("lion", Load("lion", lion.Digest).Bundle!.Text("animal"));
        Assert.Equal("lion", Load("lion", lion.Digest).Bundle!.Text("animal.txt"));
        // The second load came from the disk, so the server was asked once; the entry is found
        // with or without its ending.
        Assert.Equal(1, asked);

        // The changed digest does not fit the archive that arrives, so the load must end in an
        // error.
        Assert.NotNull(Load("wolf", lion.Digest.Replace(lion.Digest[0], 'x')).Error);
        Assert.Equal("wolf", Load("wolf", wolf.Digest).Bundle!.Text("animal"));
        // Removes the stored lion, so that one archive is left, the wolf's.
        world.System<Bundles>().KeepOnly("animals", wolf.Digest);
        var stored = Assert.Single(Directory.GetFiles(folder, "*.zip", SearchOption.AllDirectories));

        // The damaged archive must be noticed by its digest and fetched anew.
        File.WriteAllText(stored, "damaged");
        Assert.Equal("wolf", Load("wolf", wolf.Digest).Bundle!.Text("animal"));

        BundleLoad Load(string path, string version)
        {
            var load = world.System<Bundles>().Load(address + path, "animals", version);
            WaitFor(() => load.Done);
            return load;
        }
    }

    /// <summary>
    /// The entry and the archive have to be closed before the bytes are read, because the zip
    /// writes its directory only on closing. ToArray still works on the stream that the archive has
    /// closed by then. The digest comes from Bundle itself, so the tests need not know how it is
    /// reckoned.
    /// </summary>
    private static (byte[] Archive, string Digest) Pack(string animal)
    {
        using var stream = new MemoryStream();
        using (var zip = new ZipArchive(stream, ZipArchiveMode.Create))
        using (var entry = zip.CreateEntry("animal.txt").Open()) entry.Write(Encoding.UTF8.GetBytes(animal));
        using var bundle = new Bundle(stream.ToArray());
        return (stream.ToArray(), bundle.Digest);
    }

    /// <summary>
    /// Requests are answered without waiting for the one before, so a slow answer holds up no
    /// other. The response is closed however the handler ends, and the loop stops when Dispose
    /// closes the server.
    /// </summary>
    private void Answer(Func<HttpListenerContext, Task> answer) => Task.Run(async () =>
    {
        while (server.IsListening)
        {
            var context = await server.GetContextAsync();
            _ = answer(context).ContinueWith(_ => context.Response.Close());
        }
    });

    /// <summary>
    /// Returns only when the call is done, whether it succeeded or not, so the caller may look at
    /// Error and Status at once.
    /// </summary>
    private HttpCall Finish(HttpCall call)
    {
        world.System<Http>().Send(call);
        WaitFor(() => call.Done);
        return call;
    }

    /// <summary>
    /// The main thread's queue is run before each look, since answers are handed over through it
    /// and waiting alone would never see them. After ten seconds the test fails instead of hanging.
    /// </summary>
    private void WaitFor(Func<bool> condition) => Assert.True(SpinWait.SpinUntil(() =>
    {
        world.System<MainThread>().Run();
        return condition();
    }, TimeSpan.FromSeconds(10)));

    private void Note(LogEntry entry) => warnings.Add(entry.Text);
}
