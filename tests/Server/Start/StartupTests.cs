/*
 * Tests what a client meets when it first contacts the server: the version check, the texts, the
 * cache key, maintenance and the asset packs. The server runs on a copy of the content folder, so
 * a test can add files there and call Restart to have them taken up. The path of that copy is kept
 * in a field that the ContentFolder getter fills, so the getter must have run before a test uses
 * the field.
 */
using System.IO.Compression;
using System.Xml.Linq;
using Halvorn.Fennic.Rules.Login;

namespace Halvorn.Tests.Server.Start;

public sealed class StartupTests : TestServer
{
    private string content = "";

    /// <summary>A copy that the tests may change.</summary>
    protected override string ContentFolder
    {
        // Reading the property does the copying. Overwriting lets it run again on the same folder,
        // where File.Copy would otherwise throw; files that a test has added stay, since nothing
        // is deleted.
        get
        {
            content = Path.Combine(Folder, "content");
            foreach (var file in Directory.EnumerateFiles(base.ContentFolder, "*", SearchOption.AllDirectories))
            {
                var copy = Path.Combine(content, Path.GetRelativePath(base.ContentFolder, file));
                Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
                File.Copy(file, copy, overwrite: true);
            }
            return content;
        }
    }

    [Fact]
    public async Task Only_the_current_version_may_play()
    {
        var client = Connect();
        var current = GameVersion.Digest(GameVersion.Current, "Android", GameVersion.DefaultSalt);
        Assert.True((bool)(await client.Call("user", "validateVersionLocalized", current, "", "Android", "DE"))!["valid"]!);

        // The digest 0000 is not that of the current version. The title comes back in German
        // because the call passes DE.
        var old = await client.Call("user", "validateVersionLocalized", "0000", "", "Android", "DE");
        Assert.False((bool)old!["valid"]!);
        Assert.Equal("Es gibt eine neue Version", (string)old["title"]!);
    }

    [Fact]
    public async Task Texts_come_in_parts_until_one_is_not_full()
    {
        var texts = await Connect().Texts("de");
        Assert.Equal("Fennek", texts["animal_fennec"]);
        Assert.Equal("Der alte Zoo", texts["park_main_name"]);
    }

    [Fact]
    public async Task The_cache_key_changes_with_the_content_only()
    {
        // Connects anew on each call, so it can be used on both sides of a restart.
        async Task<int> Key() => (int)(await Connect().Call("util", "getResourceConfig", "1.0.0"))!["LastRecacheDate"]!;
        var before = await Key();
        await Restart();
        // A restart alone must not change the key, or clients would load unchanged content again.
        Assert.Equal(before, await Key());

        await File.AppendAllTextAsync(Path.Combine(content, "texts", "more.tsv"), "key\ten\tde\nnew_text\tNew\tNeu\n");
        await Restart();
        // The difference has to be at least 10 in either direction; a key that is merely different
        // is not enough.
        Assert.True(Math.Abs(await Key() - before) >= 10);
    }

    [Fact]
    public async Task In_maintenance_every_call_says_so()
    {
        var client = await Play();
        Server.Maintenance = true;
        // The call fails with code 1 while maintenance is on, and the same client can go on
        // afterwards without a new login.
        Assert.Equal(1, (await Assert.ThrowsAsync<ServerError>(client.User)).Code);
        Server.Maintenance = false;
        await client.User();
    }

    [Fact]
    public async Task A_pack_is_served_under_its_digest()
    {
        // The path below packs becomes the name of the pack, here park/animals. The restart comes
        // after the file is written, so that the server starts with the pack in place.
        var folder = Directory.CreateDirectory(Path.Combine(content, "packs", "park", "animals"));
        await File.WriteAllTextAsync(Path.Combine(folder.FullName, "fennec.xml"), "<Model/>");
        await Restart();

        using var http = new HttpClient { BaseAddress = Server.Content };
        var listed = XElement.Parse(await http.GetStringAsync("Android/packs.xml")).Descendants("assetBundle").Single();
        Assert.Equal("park/animals", (string)listed.Attribute("name")!);
        // The address consists of the pack's name and the hash from the list, so a pack whose
        // content changes gets another address. Single also shows that the archive holds nothing
        // but the one file.
        using var pack = new ZipArchive(await http.GetStreamAsync($"Android/park/animals.{(string)listed.Attribute("hash")!}"));
        Assert.Equal("fennec.xml", pack.Entries.Single().Name);
    }
}
