/*
 * Makes storage fail in ways a test can undo, and checks what the player is told and that his
 * deeds survive. Failures of the server's database are provoked through its own connection, those
 * of the game's files by a folder in the way. The last two tests start servers without a game, to
 * see what happens when two of them want the same data folder.
 */
using System.Reflection;
using Halvorn.Engine.Device;
using Halvorn.Engine.Logging;
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.Server;
using Halvorn.Fennic.Server.Storage;
using Microsoft.Data.Sqlite;
using Microsoft.Extensions.DependencyInjection;

namespace Halvorn.Tests.Play.Safekeeping;

/// <summary>If the disk is at fault, the player is told so, and not to look after his connection.</summary>
public sealed class DiskTroubleTests : PlayTest
{
    private const string Full = "The disk is full. Please make some room.";

    /// <summary>
    /// The trigger adds a million bytes to each stored answer. SQLite doesn't lower the page limit
    /// below the present size, so a limit of 1 means that the file can't grow and the insert fails
    /// as on a full disk. The mending raises the limit and leaves the trigger in place.
    /// </summary>
    [Theory]
    [InlineData("full", Full, """
        CREATE TABLE ballast (weight);
        CREATE TRIGGER heavy AFTER INSERT ON answers BEGIN INSERT INTO ballast VALUES (zeroblob(1000000)); END;
        PRAGMA max_page_count = 1
        """, "PRAGMA max_page_count = 1000000")]
    [InlineData("unwritable", "The game can't write to its folder on the disk. Please check whether it is write-protected.",
        "PRAGMA query_only = 1", "PRAGMA query_only = 0")]
    public void A_deed_waits_until_the_disk_takes_it(string name, string words, string spoil, string mend)
    {
        game.Start();
        TellDatabase(spoil);
        new GrantXp(3, BatchType.Instant).Execute();
        game.Until(() => game.Shows(words), "the player is told");
        game.Picture($"disk-{name}");

        TellDatabase(mend);
        game.Click("Try again");
        // Trying again must store the same deed, and once: 3, not 0 or 6.
        game.Until(() => game.Xp == 3, "the deed is stored");
    }

    [Fact]
    public void A_file_of_the_game_finds_no_room_and_the_player_keeps_what_the_server_has_not_heard()
    {
        game.Start();
        // Nothing may be pending beforehand, so that the 3 won below are all that is unsent.
        game.SendBatch();
        // A folder of the same name keeps the game from writing its file.
        var inTheWay = Directory.CreateDirectory(Path.Combine(game.Host.World.System<Folders>().Data, "unsent.json"));
        new GrantXp(3).Execute();
        game.Run();
        // The folder causes a different error than a full disk would, so the words of a full disk
        // are logged by hand. The errors are then cleared because they were intended.
        Log.Error("IOException: No space left on device : 'savegame'");
        game.Errors.Clear();
        game.Until(() => game.Shows(Full), "the player is told");
        // Must go before the restart, or the deeds could not be written down even then.
        inTheWay.Delete();
        game.ClickRestart();
        Assert.Equal(3, game.Xp);
    }

    [Fact]
    public async Task A_second_game_on_one_folder_is_told_of_the_first()
    {
        var options = new ServerOptions { DataFolder = Directory.CreateTempSubdirectory("fennic").FullName };
        await using (LocalServer.Start(options))
        {
            // The first server still holds the folder, so the second fails at once, and the
            // failure is put into German words for the player.
            var error = Assert.ThrowsAny<IOException>(() => LocalServer.Start(options));
            Assert.StartsWith("Fennic oder sein Server läuft schon.", StartFailure.Of(error, "DE", options)?.Text);
        }
        Directory.Delete(options.DataFolder, recursive: true);
    }

    [Fact]
    public async Task A_game_that_still_stores_its_zoo_is_waited_for()
    {
        var options = new ServerOptions { DataFolder = Directory.CreateTempSubdirectory("fennic").FullName };
        var ending = LocalServer.Start(options);
        ending.AnnounceEnd();
        // The first server has announced its end but lets go of the folder only when the timer
        // fires, once, after 500 milliseconds. The second start must wait for that instead of
        // failing as above.
        await using (new Timer(_ => ending.Dispose(), null, 500, Timeout.Infinite)) await LocalServer.Start(options).DisposeAsync();
        Directory.Delete(options.DataFolder, recursive: true);
    }

    /// <summary>A test can't fill the disk, but the server's own connection can be made to fail as it would then.</summary>
    private void TellDatabase(string text)
    {
        var connection = typeof(Database).GetField("connection", BindingFlags.Instance | BindingFlags.NonPublic)!
            .GetValue(game.Server.Services.GetRequiredService<Database>());
        using var command = new SqliteCommand(text, (SqliteConnection)connection!);
        command.ExecuteNonQuery();
    }
}
