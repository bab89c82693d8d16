/*
 * Exercises what the members of a guild read and write together: the board with its messages and
 * stickers, the description and the history. The player acts through the windows, while OnServer
 * reaches into the server's documents to write as others do, to change his rank or to fill the
 * journal. Since most actions go to the server and back, the tests wait with Until for the visible
 * result before they go on. Rows and Waits read the state of the board from its window, and both
 * look it up anew each time.
 */
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Input;
using Halvorn.Fennic.Rules.Guilds;
using Halvorn.Fennic.Server;
using Halvorn.Fennic.Server.Features.Guilds.Board;
using Halvorn.Fennic.Server.Features.Support;
using Halvorn.Fennic.Server.Features.SystemLog;
using Halvorn.Fennic.Social.Guilds.Board;
using Halvorn.Fennic.Social.Guilds.History;
using Halvorn.Fennic.Social.Guilds.Overview;
using Halvorn.Tests.Play.Events;
using GuildsOfServer = Halvorn.Fennic.Server.Features.Guilds.Guilds;

namespace Halvorn.Tests.Play.Guilds;

/// <summary>The members of a guild write to each other.</summary>
public sealed class BoardTests : PlayTest
{
    private const string Question = "Who feeds the fennecs tonight?";

    /// <summary>
    /// Inactive rows are left out, as they stay in the world without being shown. In these tests
    /// the last one is the newest, and a pinned one comes first.
    /// </summary>
    private IReadOnlyList<GuildNotificationViewModel> Rows =>
        [.. game.Host.World.FindAll<GuildNotificationViewModel>().Where(row => row.Object.Active)];

    /// <summary>
    /// Can be asked only while the board is open, since the window is taken for granted.
    /// </summary>
    private bool Waits => game.Host.World.Find<GuildNotificationWindow>()!.WaitingForServer.ActiveSelf;

    [Fact]
    public void A_lead_writes_puts_up_a_sticker_pins_and_tidies_up()
    {
        game.Start(player => player.Level(20).InGuild(guild: "guild_big_ears"));
        game.Until(() => game.Guilds.UserMember is not null, "the guild is there");
        game.Guilds.ShowOverviewWindow();
        game.Run(1);
        game.Picture("guild-overview");
        game.Click("Board");
        game.Click("UserMessageField");
        game.Player.Type(Question);
        game.Click("Send");
        game.Until(() => game.Shows(Question), "the message hangs on the board");

        game.Click(game.Host.World.FindAll<IconButton>().First(button => button.Icon == "happy"));
        game.Run(0.5);
        game.Picture("guild-stickers");
        game.Click(game.Host.World.FindAll<GuildStickerSelectionViewModel>()
            .First(cell => cell.StickerImage.Sprite?.Name == "sticker_fennec").Object.Find<Element>()!);
        // The name of the sprite is compared too, so a row with another sticker doesn't end the
        // wait.
        game.Until(() => Rows.Any(row => row.StickerImage is { Object.Active: true, Sprite.Name: "sticker_fennec" }), "the sticker is there");

        game.Click(Question);
        game.Click("Pin");
        // The sign of waiting must be gone as well, or the next click could come before the
        // server's answer has been dealt with.
        game.Until(() => !Waits && Rows[0].Pin.Object.Active, "the message is on top");
        Assert.Equal(Question, Rows[0].MessageText.Content);
        // The sticker was put up after the message and therefore stands last; deleting this row
        // must make it disappear.
        game.Click(Rows[^1].Base);
        game.Run(0.5);
        game.Picture("guild-board");
        game.Click("Delete");
        game.Answer("Yes");
        game.Until(() => !Waits && !Rows.Any(row => row.StickerImage.Object.Active), "the sticker is gone");

        game.Restart();
        game.Until(() => game.Guilds.UserMember is not null, "the guild is there again");
        game.Guilds.GetNotificationManager().ShowWindow();
        // The pin survives the restart, so it was kept by the server and not by the window.
        game.Until(() => Rows is [{ Pin.Object.Active: true }, ..], "the board is as it was");
    }

    [Fact]
    public void Whatever_others_write_stands_there_as_text_and_can_be_reported()
    {
        (game.Language, game.Size, game.NeighbourLife) = ("DE", (1024, 600), true);
        game.Start(player => player.Level(20).InGuild(GuildMemberRole.Member, "guild_hay"));
        game.Until(() => game.Guilds.UserMember is not null, "the guild is there");
        // With NeighbourLife on, others write by themselves after a while. This has to come first,
        // since the four entries below are counted from the end.
        game.Until(() => game.Guilds.GetNotificationManager().NotificationsOutdatedAfterLogin, "others have written", 130);
        Write("<size=90><color=#FF0000>Riesig</color></size> <icon=coin>");
        // 48 times 21 letters make 1008, a word without a gap that still fits into the 1024 given
        // to PlainText.Of.
        Write(string.Concat(Enumerable.Repeat("Donaudampfschifffahrt", 48)));
        Write("مرحبا بالجميع 你好 👩‍🚀\n\n\n\n\n\n\n\n\n\n\n\n\n\n\n\n\n\n\n\n\n\n\n\nEnde");
        // A sticker whose name belongs to no picture: the board has to open all the same.
        Put(GuildNotificationType.UserSticker, "../config");

        game.Guilds.ShowOverviewWindow();
        game.Run(1);
        game.Picture("guild-overview-german");
        game.Click("Brett");
        // Four entries are put up here, so more than four means that one by the others is there
        // too.
        game.Until(() => Rows.Count > 4, "the board is there");
        game.Run(1);
        game.Picture("guild-board-german");
        Assert.Equal(0, game.Host.World.Find<GuildNotificationWindow>()!.MessageScrollRect.Share.Y);
        // The fourth from the end is the first of the four, the one with the markup; the report is
        // checked for its word.
        game.Click(Rows[^4].Base);
        // A plain member may report what others have written but neither pin nor delete it.
        Assert.False(game.CanClick("Anpinnen") || game.CanClick("Löschen"));
        game.Run(0.5);
        game.Picture("guild-board-strange");
        game.Click("Melden");
        // The pattern asks for exactly one report, so a click that sent two would fail here.
        game.Until(() => game.OnServer(player => player.Get<ReportedTexts>().Reports) is [var report]
            && report.Text.ToString().Contains("Riesig"), "the server has the report");
        // Having opened the board, he has seen the news, and the mark from the login is taken
        // back.
        Assert.False(game.Guilds.GetNotificationManager().NotificationsOutdatedAfterLogin);

        void Write(string message) => Put(GuildNotificationType.UserMessage, PlainText.Of(message, 1024, lines: true));

        // Writes straight into the guild's board in the name of its lead, without any window. The
        // 0 is there because OnServer expects a result.
        void Put(GuildNotificationType type, string message) => game.OnServer(player =>
        {
            var guild = GuildsOfServer.Of(player)!;
            player.Documents.Get<MessageBoard>(guild.Id).Put(player.Now, type, guild.Lead!, message);
            return 0;
        });
    }

    [Fact]
    public void A_message_that_is_refused_comes_back_into_its_field()
    {
        game.Start(player => player.Level(20).InGuild(GuildMemberRole.Member, "guild_big_ears"));
        game.Until(() => game.Guilds.UserMember is not null, "the guild is there");
        game.Guilds.GetNotificationManager().ShowWindow();
        // The window is looked for before Waits is asked, which would fail without it.
        game.Until(() => game.Host.World.Find<GuildNotificationWindow>() is not null && !Waits, "the board is there");
        var field = game.Host.World.Find<GuildNotificationWindow>()!.UserMessageField;
        game.Click("UserMessageField");
        game.Player.Type("Good evening!");
        game.Click("Send");
        // One message has to get through first, to show that the later refusal comes from the lost
        // membership and not from the field.
        game.Until(() => game.Shows("Good evening!") && !Waits, "the first one hangs there");
        // He is struck from the list of members on the server, and the board stays open in his
        // game as if nothing had happened.
        game.OnServer(player =>
        {
            var guild = GuildsOfServer.Of(player)!;
            guild.Members.RemoveAll(member => member.UserId == player.Id);
            return 0;
        });
        // A sticker is refused as well, but it didn't come from the field and so must leave
        // nothing in it.
        game.Host.World.Find<GuildNotificationWindow>()!.SendStickerClicked("sticker_fennec");
        game.Answer("OK");
        Assert.Equal("", field.Value);
        game.Click("UserMessageField");
        game.Player.Type(Question);
        game.Click("Send");
        game.Until(() => game.Shows("Not sent"), "the player is told");
        game.Picture("guild-board-refused");
        game.Answer("OK");
        // The text is back for another try, and the board no longer waits for an answer that has
        // already come.
        Assert.Equal((Question, false), (field.Value, Waits));
    }

    [Fact]
    public void The_guilds_home_is_described_by_its_lead_and_leads_to_its_history()
    {
        game.Start(player => player.Level(20).InGuild(guild: "guild_big_ears"));
        game.Until(() => game.Guilds.UserMember is not null, "the guild is there");
        game.Guilds.ShowOverviewWindow();
        game.Run(1);
        game.Click("GuildDescription");
        // Selects the old description, so that what is typed replaces it instead of being added.
        game.Player.Press(Key.A, Modifiers.Control);
        game.Player.Type("All ears.");
        game.Click("Save");
        game.Answer("Yes");
        game.Until(() => game.Guilds.Guild!.Description == "All ears.", "the server has it");
        // A space at the end is no change worth saving, so the button has to stay off.
        game.Player.Type(" ");
        Assert.False(game.Host.World.Find<GuildOverviewWindow>()!.SaveChangesButton.Interactable);

        // The lead loses his rank on the server alone. His game still lets him write and save, and
        // the server has to refuse.
        game.OnServer(player => GuildsOfServer.Of(player)!.Lead!.Role = GuildMemberRole.Member);
        game.Click("GuildDescription");
        game.Player.Type(" And tails.");
        game.Click("Save");
        game.Answer("Yes");
        game.Until(() => game.Shows("You may not do that in this guild."), "he is told that it was refused");
        game.Answer("OK");
        // The refused text mustn't linger: the game keeps the description that the server last
        // accepted.
        Assert.Equal("All ears.", game.Guilds.Guild!.Description);

        game.Click("History");
        game.Until(() => game.Shows("The guild has reached level 6."), "the history tells of the guild's level");
        game.Run(1);
        game.Picture("guild-history");
        game.Player.Press(Key.Escape);
        // Escape leads from the history back to the overview from which it was opened, and not out
        // of the guild.
        game.SeeWindow(nameof(GuildOverviewWindow));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_long_history_is_fetched_as_the_player_turns_its_pages(bool alsoByWheel)
    {
        const int Entries = 40;
        game.Start(player => player.Level(20).InGuild());
        game.Until(() => game.Guilds.UserMember is not null, "the guild is there");
        game.OnServer(player =>
        {
            var journal = player.Documents.Get<Journal>(GuildsOfServer.Of(player)!.Id);
            // Removes what the guild's founding has left, so that the forty below are all there
            // is. Their times come from a whole division: numbers 3, 4 and 5 lie 59 minutes back,
            // number 40 lies 47 minutes back.
            journal.Entries.Clear();
            // Three in each minute, so that pages end between entries of the same time.
            for (var number = 1; number <= Entries; number++)
                journal.Add(player.Now.AddMinutes(number / 3 - 60), "invites_accepted", new { Username = $"Keeper {number}" });
            return 0;
        });
        game.Guilds.ShowHistoryWindow();
        var seen = new List<string>();
        game.Until(() => Names().Count > 0, "the newest are there");
        game.Picture("guild-history-long");
        // Notes a page, then turns it, until no usable arrow to the right is left. As the names
        // are noted before the arrow is looked for, the last page is included.
        while (true)
        {
            seen.AddRange(Names());
            if (game.Host.World.FindAll<IconButton>().FirstOrDefault(button => button is { Icon: "arrow-right", Usable: true }) is not { } next) break;
            // Takes turns between wheel and arrow, reckoning with seven entries to a page: after 7
            // seen it is the wheel, after 14 the arrow, after 21 the wheel again.
            if (alsoByWheel && seen.Count / 7 % 2 == 1) game.Player.Turn(new(640, 360), -1);
            else game.Click(next);
            // Not one name may have been seen before, so the old page, still visible while the
            // next is fetched, doesn't pass for a new one.
            game.Until(() => Names() is { Count: > 0 } names && !names.Intersect(seen).Any(), "there is another page");
        }
        // All forty, the newest first, none missing and none twice, also where a page ends within
        // one minute.
        Assert.Equal(Enumerable.Range(1, Entries).Reverse().Select(number => $"Keeper {number} applied and is in."), seen);

        game.Player.Press(Key.Escape);
        game.Until(() => game.Host.World.Find<GuildHistoryWindow>() is null, "the window has closed");
        game.Guilds.ShowHistoryWindow();
        game.Until(() => Names().Count > 0, "the entries are there again");
        // Opened again, the history starts from the newest entry and not from the page that was
        // left.
        Assert.Equal($"Keeper {Entries} applied and is in.", Names()[0]);

        // Gives an empty list while the window, its list or its page isn't there yet, so that the
        // waits above can keep asking without failing.
        List<string> Names() => game.Host.World.Find<GuildHistoryWindow>()?.Config is { Object.Active: true } list
            && list.GetCurrentVisiblePage() is { } page ? [.. page.FindAllBelow<GuildHistoryLogEntry>().Select(row => row.Message.Content)] : [];
    }
}
