/*
 * Damages files in the data folder while game and server are stopped, starts both again and checks
 * that the same zoo comes back. The constructor prepares a zoo with a little experience; the tests
 * then win more, leave or kill the game, spoil files and return. Experience serves as the measure
 * of loss, since its sum tells which of the gains survived. Return answers the questions on the
 * way in and reports whether the player was told of a loss, while Open leaves the popups to the
 * test.
 */
using Halvorn.Engine.Device;
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.App.Login;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Users;

namespace Halvorn.Tests.Play.Safekeeping;

/// <summary>Whatever becomes of a file in the data folder, the next start shows the zoo, and says if something is missing.</summary>
[Trait(SideBySide.Long, "")]
public sealed class DamagedFolderTests : PlayTest
{
    /// <summary>
    /// Return looks for these English words, so a test in another language has to open the game and
    /// wait for its own.
    /// </summary>
    private const string Restored = "Your zoo is back";

    /// <summary>Experience that is won before the last start, after it, and so late that the server has not heard of it.</summary>
    private const int Early = 1, Late = 2, Unsent = 4;

    private const string LoginLost = "Please log in again";

    private readonly string folder, zoo;

    public DamagedFolderTests()
    {
        // As on a player's machine, the server's folder lies within the game's.
        game.Device = "";
        // The folder and the support id can be read only once the game runs. The id is kept to
        // recognise the zoo after each damage.
        game.Start();
        (folder, zoo) = (game.Host.World.System<Folders>().Data, User.SupportId);
        Win(Early);
    }

    public enum Damage { Cut, Junk, Deleted }

    /// <summary>
    /// Looked up at each use, because the game is opened anew within the tests.
    /// </summary>
    private IUser User => game.Service<IUserManager>().User;

    [Theory]
    [InlineData(Damage.Cut)]
    [InlineData(Damage.Junk)]
    [InlineData(Damage.Deleted)]
    public void Any_file_of_a_game_that_was_killed(Damage damage)
    {
        // An account gives the folder a login that can be damaged too.
        game.Service<ILoginManager>().RegisterPortalAccount("Ada", "secret", "ada@example.org");
        game.Click("OK");
        game.Run(5);
        // Leaving in good order lets the server make its last copy, so the copy knows at least the
        // early gain.
        Leave();
        Return();
        Win(Late);
        // Neither instant nor sent as a batch, this gain stays in the game's own file of unsent
        // deeds.
        new GrantXp(Unsent).Execute();
        game.Run();
        var files = Files().ToDictionary(file => file, Read);
        // If one of these files were missing, the rounds below would pass without having tried the
        // hardest cases.
        Assert.Contains("unsent.json", files.Keys);
        Assert.Contains(Path.Combine("server", "server.db-wal"), files.Keys);

        foreach (var victims in files.Keys.GroupBy(KindOf))
        {
            game.Kill();
            game.StopServer();
            // Each round starts from the same snapshot, and files that the round before has added
            // must go. The folders stay, so the snapshot can be written straight back.
            foreach (var file in Files()) File.Delete(PathOf(file));
            foreach (var (file, bytes) in files) File.WriteAllBytes(PathOf(file), bytes);
            foreach (var file in victims) Spoil(file, damage);

            var told = Return();
            var outcome = $"{victims.Key}: zoo {User.SupportId} of {zoo}, {User.CurrentXp} experience, told: {told}";
            // Whatever was spoiled, the zoo must be the same one and the early gain must be there.
            Assert.True(User.SupportId == zoo && User.CurrentXp >= Early, outcome);
            Assert.True(game.Shows(LoginLost) == (victims.Key is "login" or "login.key"), outcome);
            // Nothing shows that there ever were unsent deeds once their file is gone.
            var expected = (victims.Key, damage) is ("unsent.json", Damage.Deleted) ? Early + Late : Early + Late + Unsent;
            // The comparison with expected comes first, then the one with told: the player is told
            // exactly if something is missing. With all kept, 1 + 2 + 4 = 7 and he hears nothing;
            // if the unsent 4 are lost from a cut file, 3 is less than 7 and he must be told.
            Assert.True(told == User.CurrentXp < expected, outcome);
        }
    }

    [Theory]
    [InlineData(Damage.Cut, "EN", Restored)]
    [InlineData(Damage.Deleted, "DE", "Dein Zoo ist wieder da")]
    public void The_copy_has_all_of_a_game_that_was_left_and_the_player_is_told_once(Damage damage, string language, string words)
    {
        game.Service<ILocalization>().SetUserLanguage(language);
        Leave();
        Spoil("server/server.db", damage);
        // A start at which nobody logs in tells nobody.
        game.StartServer();
        game.StopServer();
        Open();
        game.Until(() => game.Shows(words), "the player is told");
        game.Picture($"zoo-restored-{language}");
        game.Click("OK");
        game.WaitForPlayer();
        Assert.Equal((zoo, Early), (User.SupportId, User.CurrentXp));
        // A cut database is set aside under a name with "damaged" in it, while a deleted one
        // leaves nothing to set aside.
        Assert.Equal(damage == Damage.Cut, Files().Any(file => file.Contains("damaged")));

        Leave();
        Return();
        Assert.False(game.Shows(words));
    }

    /// <summary>
    /// At once, the copy knows of neither gain and the player falls back to 0. After six minutes it
    /// has both, 1 + 2 = 3.
    /// </summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(6, Early + Late)]
    public void A_first_session_that_is_killed_has_its_copy_too(int minutes, int experience)
    {
        game.Pass(TimeSpan.FromMinutes(minutes));
        Win(Late);
        // A server that is killed makes no last copy.
        var copy = Read("server/server.db.copy");
        game.Kill();
        game.StopServer();
        // Stopping the server may have written a newer copy, so the one read before the kill is
        // put back.
        File.WriteAllBytes(PathOf("server/server.db.copy"), copy);
        Spoil("server/server.db", Damage.Junk);
        Assert.True(Return());
        Assert.Equal((zoo, experience), (User.SupportId, User.CurrentXp));
    }

    [Fact]
    public void A_damaged_login_is_told_once()
    {
        game.Service<ILoginManager>().RegisterPortalAccount("Ada", "secret", "ada@example.org");
        game.Answer("OK");
        Leave();
        // Only the login is junk here, so the zoo itself stays whole and the notice must not
        // return at the second start.
        Spoil("login", Damage.Junk);
        Return();
        game.Picture("login-lost");
        Assert.True(game.Shows(LoginLost));
        Leave();
        Return();
        Assert.False(game.Shows(LoginLost));
    }

    [Fact]
    public void One_cut_document_brings_the_copy_back()
    {
        Leave();
        var database = File.ReadAllBytes(PathOf("server/server.db"));
        var document = "{\"xp\":1"u8;
        // Blanking the first byte of a match keeps it from being found again, so the loop ends
        // once no such document is left. The file keeps its length and structure, and the damage
        // shows only in the document's text.
        for (int at; (at = database.AsSpan().IndexOf(document)) >= 0;) database[at] = 0;
        File.WriteAllBytes(PathOf("server/server.db"), database);
        Assert.True(Return());
        Assert.Equal((zoo, Early), (User.SupportId, User.CurrentXp));
    }

    [Fact]
    public void Without_a_sound_copy_the_player_is_told_and_what_is_left_is_kept()
    {
        Leave();
        Spoil("server/server.db", Damage.Junk);
        // With database and copy both spoiled there is nothing to restore from. Each must still be
        // kept under a name with "damaged" in it, which makes 2.
        Spoil("server/server.db.copy", Damage.Cut);
        Open();
        game.Until(() => game.Shows("We are very sorry"), "the player is told");
        game.Picture("zoo-lost");
        game.Click("OK");
        game.WaitForPlayer();
        Assert.Equal(2, Files().Count(file => file.Contains("damaged")));
    }

    [Fact]
    public void The_servers_folder_alone_is_enough_to_open_the_zoo()
    {
        Leave();
        // Paths are relative to the data folder, so this removes what lies outside the server's
        // folder, the login included. Return then finds the zoo through "My old zoo", and nothing
        // counts as lost.
        foreach (var file in Files().Where(file => !file.StartsWith("server"))) Spoil(file, Damage.Deleted);
        Assert.False(Return());
        Assert.Equal((zoo, Early), (User.SupportId, User.CurrentXp));
    }

    [Fact]
    public void What_cannot_be_delivered_is_set_aside()
    {
        // An empty entry, a null, a request whose text breaks off and one with a line break in its
        // cookies. Each must be moved aside unchanged, and the player told.
        string[] texts = ["[{}]", "[null]", """[{"Cookies":"","Text":"{\"source\":\"comm"}]""", """[{"Cookies":"ä\n","Text":"{}"}]"""];
        foreach (var text in texts)
        {
            Leave();
            File.WriteAllText(PathOf("unsent.json"), text);
            Assert.True(Return(), text);
            Assert.Equal(text, File.ReadAllText(PathOf("unsent.json.undelivered")));
        }
        Leave();
        // Once set aside, the last text must not be reported again.
        Assert.False(Return());
    }

    /// <summary>
    /// Sending the batch at once makes sure that the server has heard of the gain before a test
    /// goes on to do damage.
    /// </summary>
    private void Win(int amount)
    {
        new GrantXp(amount, BatchType.Instant).Execute();
        game.SendBatch();
    }

    /// <summary>
    /// The game goes first, while the server is still there to take what it sends on quitting.
    /// </summary>
    private void Leave()
    {
        game.Quit();
        game.StopServer();
    }

    private void Open()
    {
        game.StartServer();
        game.Open();
    }

    /// <returns>Whether the player is told that something may be missing.</returns>
    private bool Return()
    {
        Open();
        // Without a login the game stops at a choice instead of entering the zoo, so the wait ends
        // at either.
        game.Until(() => User.SupportId != "" || game.Shows("My old zoo"), "the game goes on");
        if (game.Shows("My old zoo")) game.Click("My old zoo");
        game.WaitForPlayer();
        var told = game.Shows(Restored);
        if (told) game.Click("OK");
        return told;
    }

    private List<string> Files() =>
        [.. Directory.GetFiles(folder, "*", SearchOption.AllDirectories).Select(file => Path.GetRelativePath(folder, file)).Order()];

    private string PathOf(string file) => Path.Combine(folder, file);

    /// <summary>The server's claim is empty, and can't be opened while it runs.</summary>
    private byte[] Read(string file) => new FileInfo(PathOf(file)).Length == 0 ? [] : File.ReadAllBytes(PathOf(file));

    /// <summary>Caches and savegames are many files of a kind: to be quick, all of such a folder are damaged at once.</summary>
    private static string KindOf(string file) => file.Split(Path.DirectorySeparatorChar) is [not "server" and var top, ..] ? top : file;

    /// <summary>
    /// Junk comes from a fixed seed, so a failure can be repeated, and has at least 100 bytes, so
    /// that an empty file is damaged too. Cutting keeps the first half, rounded down: 101 bytes
    /// become 50.
    /// </summary>
    private void Spoil(string file, Damage damage)
    {
        var bytes = File.ReadAllBytes(PathOf(file));
        if (damage == Damage.Junk) new Random(7).NextBytes(bytes = new byte[Math.Max(bytes.Length, 100)]);
        if (damage == Damage.Deleted) File.Delete(PathOf(file));
        else File.WriteAllBytes(PathOf(file), damage == Damage.Cut ? bytes[..(bytes.Length / 2)] : bytes);
    }
}
