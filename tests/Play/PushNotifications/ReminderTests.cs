/*
 * Checks which desktop notes reach a player who is not looking at the game, and which must not.
 * Most tests prepare something that will be finished or full later, listen to DesktopNotes.Shown,
 * let the player look away, pass the time and read what was collected. The listener has to be
 * there before the time passes, as it hears only what is shown from then on. NotesWhileAway wraps
 * these steps where nothing else happens in between. The last test needs no game and converts
 * character codes directly.
 */
using Halvorn.Engine.Device;
using Halvorn.Engine.Input;
using Halvorn.Fennic.Features.Buildings;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Integrations.PushNotifications;
using Halvorn.Fennic.Integrations.Videos.Films;
using Halvorn.Fennic.Server.Features.Dialogues;
using Halvorn.Fennic.Server.Features.Parks;
using Halvorn.Tests.Play.Events;
using Halvorn.Tests.Play.Placing;
using Halvorn.Tests.Play.Videos;

namespace Halvorn.Tests.Play.PushNotifications;

public sealed class ReminderTests : PlayTest
{
    private const string Drinks = "building_store_drink_large", Meadow = "enclosure_grass_small";

    [Fact]
    public void The_desktop_tells_that_a_building_is_finished_while_the_player_is_elsewhere()
    {
        game.Start(player => player.Level(19).Stock(Drinks));
        var shown = new List<string>();
        game.Host.World.System<DesktopNotes>().Shown += (_, title, text) => shown.Add($"{title} {text}");
        var finished = game.Build(Drinks, 28, 30).GetModule<EntityConstructionModule>()!.CompletionTime!.DateTime;
        game.Player.LookAway(minimise: true);
        // Stops two seconds before the end. The one second that follows must still be silent, and
        // the next three go past the end, so a note that is too early fails as well as one that is
        // missing.
        game.Pass(finished - game.Now.UtcDateTime - TimeSpan.FromSeconds(2));
        game.Run(1);
        Assert.Empty(shown);
        game.Run(3);
        Assert.StartsWith("Ready! ", Assert.Single(shown));
        game.Player.ComeBack();
    }

    [Fact]
    public void Nobody_is_reminded_of_what_he_has_taken_away()
    {
        game.Start(player => player.Level(19).Stock(Drinks));
        var shown = 0;
        // Other notes may come during a whole day away, so only those about finished buildings are
        // counted.
        game.Host.World.System<DesktopNotes>().Shown += (_, title, _) => shown += title.StartsWith("Ready!", StringComparison.Ordinal) ? 1 : 0;
        var store = game.Build(Drinks, 28, 30).GetModule<BuildingDataProvider>()!;
        // The player is away once while the store is still being built, and returns before he
        // removes it. Whatever was planned for the first absence must therefore not be shown in
        // the second, which lasts well beyond the building time.
        game.Player.LookAway(minimise: true);
        game.Run(1);
        game.Player.ComeBack();
        game.Run(1);
        store.CommitEntityRemoval(duplicateRemoval: false);
        game.Player.LookAway(minimise: true);
        game.Pass(TimeSpan.FromDays(1));
        game.Run(3);
        Assert.Equal(0, shown);
        game.Player.ComeBack();
    }

    [Fact]
    public void Notes_that_are_switched_off_or_on_are_so_for_what_is_being_built_already()
    {
        game.Start(BuildMeadow);
        Switch();
        Assert.Empty(game.NotesWhileAway(TimeSpan.FromHours(4)));
        // The setting outlives the restart: the first Switch turned the notes off, so the same
        // clicks now turn them on. Both times the meadow is under construction before the switch
        // is touched, and four hours away cover its three.
        game.Restart(BuildMeadow);
        Switch();
        Assert.StartsWith("Ready!", Assert.Single(game.NotesWhileAway(TimeSpan.FromHours(4))));

        void Switch()
        {
            game.Click("SettingsButton");
            game.Click("Notices");
            game.Click("A building is finished");
            game.Player.Press(Key.Escape);
            game.Run(1);
        }
    }

    [Fact]
    public void Whoever_turns_away_from_a_film_that_helps_the_builders_still_hears_when_they_are_done()
    {
        game.Start(BuildMeadow);
        var shown = new List<string>();
        game.Host.World.System<DesktopNotes>().Shown += (_, title, _) => shown.Add(title);
        game.ClickPin(game.Thing(Meadow));
        game.Click("Watch");
        game.BeginFilm();
        game.Player.LookAway();
        // The film runs to its end, and a second more, while the player looks away without
        // minimising. The three hours after it are enough for the meadow even without any help,
        // and just one note may come of it.
        game.Run(FilmPanel.Seconds + 1);
        game.Pass(TimeSpan.FromHours(3));
        game.Run(2);
        Assert.Equal(["Ready!"], shown);
        game.Player.ComeBack();
    }

    [Fact]
    public void The_desktop_tells_that_the_till_is_full_also_if_the_player_has_not_touched_it()
    {
        game.Start(player => player.Level(12).Watered().With(him =>
        {
            var till = him.Park.Buildings.Select(static building => building.TicketOfficeInfo).First(static till => till is not null)!;
            // Five short of full, so that the till fills up within the few minutes below, about
            // 257 seconds in five steps of 51.5. He never clicks on it, and the note must come
            // once, not at each step.
            till.Money = till.MaxMoney - 5;
        }));
        var shown = new List<string>();
        game.Host.World.System<DesktopNotes>().Shown += (_, title, _) => shown.Add(title);
        game.Player.LookAway();
        for (var i = 0; i < 5; i++)
        {
            // A longer step would be a sleep of the machine.
            game.Pass(TimeSpan.FromSeconds(50));
            game.Run(1.5);
        }
        Assert.Equal(["The till is full"], shown);
        game.Player.ComeBack();
    }

    [Fact]
    public void The_desktop_tells_that_an_event_begins()
    {
        game.Events = true;
        game.Start(player => player.Level(20).BehindTheStory());
        game.Restart();
        // Seventeen days may bring other notes too, so the sale only has to be among them.
        Assert.Contains("Sale!: Some things cost less today.", game.NotesWhileAway(TimeSpan.FromDays(17)));
    }

    /// <summary>
    /// A beginner at level 1 gets no preparation and must be promised nothing. At level 12, with
    /// boosters and the tutorial behind him, he is promised both the present and the cards, which
    /// makes 2.
    /// </summary>
    [Theory]
    [InlineData(1, 0), InlineData(12, 2)]
    public void Presents_and_cards_are_promised_only_to_those_who_get_them(int level, int promises)
    {
        game.Start(player =>
        {
            if (level > 1) player.Level(level).Features("booster").With<StorySeen>(static seen => seen.TutorialFinished = true);
        });
        Assert.Equal(promises, game.NotesWhileAway(TimeSpan.FromDays(8)).Count(static note =>
            note is "Pip misses you: A little present is waiting." or "Rare cards: Some cards are more frequent today."));
    }

    [Fact]
    public void Testers_see_how_the_desktop_shows_a_note()
    {
        game.Tester = true;
        game.Start();
        var shown = new List<string>();
        game.Host.World.System<DesktopNotes>().Shown += (_, title, text) => shown.Add($"{title}: {text}");
        game.OpenPage("Push Notifications");
        // A word is no number of seconds, and pressing the button with it must not lead to a note.
        // With 20 seconds two notes are asked for in turn, and 25 seconds later only the second
        // has been shown.
        game.Fill("Seconds to trigger:", "soon");
        game.Press("Text only");
        game.Fill("Seconds to trigger:", "20");
        game.Press("Text only");
        // It takes the place of the first.
        game.Press("Treat as loca key");
        game.Picture("debug-notes");
        game.Player.LookAway(minimise: true);
        game.Run(25);
        Assert.Equal(["Loca Notification: A reminder from the testers"], shown);
        game.Player.ComeBack();
    }

    /// <summary>
    /// A code counts only at the start of a word, with a small or a capital x, and takes in all its
    /// digits: 0x41 gives A, a0x41 stays, and 0x4142 is one sign, not two letters. Left as they
    /// are: 0xD800, half of a surrogate pair, 0x110000, just past the last code point 0x10FFFF, and
    /// a number too long for 32 bits.
    /// </summary>
    [Theory]
    [InlineData("0x1F389 party", "\U0001F389 party")]
    [InlineData("0X41 a0x41 0x4142", "A a0x41 \u4142")]
    [InlineData("0xD800 0x110000 0xFFFFFFFFFF", "0xD800 0x110000 0xFFFFFFFFFF")]
    public void Codes_become_signs_if_there_are_such(string text, string shown) =>
        Assert.Equal(shown, PushNotificationsManager.ConvertCharacterCodes(text));

    /// <summary>It takes three hours.</summary>
    private static void BuildMeadow(PreparedPlayer player) => player.Level(12).Watered().WithoutEnclosures().Place(Meadow, 28, 28)
        .With(him => him.Park.Enclosures[0].CompletionTime = him.Now.AddHours(3));
}
