/*
 * Tests both directions of joining: strangers apply to the player's guild and he answers as its
 * lead, or he applies and is invited himself. Applied and Invited put the letters on the server
 * during preparation, and the tests then answer them through the windows. Server and game are
 * separate, so after each answer the tests wait until the lists of the invite manager or the guild
 * have caught up.
 */
using Halvorn.Core.Messages;
using Halvorn.Engine.Canvas;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Server;
using Halvorn.Fennic.Server.Features.Guilds;
using Halvorn.Fennic.Server.Features.Guilds.Invites;
using Halvorn.Fennic.Social.Guilds.Invites;
using Halvorn.Fennic.Social.Guilds.Overview;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Tests.Play.Events;
using Microsoft.Extensions.DependencyInjection;
using GuildRecord = Halvorn.Fennic.Server.Features.Guilds.Guild;
using GuildsOfServer = Halvorn.Fennic.Server.Features.Guilds.Guilds;

namespace Halvorn.Tests.Play.Guilds;

/// <summary>Players apply to guilds, and leads answer them.</summary>
public sealed class InviteTests : PlayTest
{
    /// <summary>
    /// Letter contains markup on purpose, to see how text written by a player appears in the
    /// question and in the list.
    /// </summary>
    private const string Hall = "building_guild", Letter = "My flamingos said <b>I should</b> get out more.", Late = "Is there still room for me?";

    [Fact]
    public void A_lead_looks_at_the_park_of_an_applicant_and_takes_him()
    {
        // The default role of InGuild is Lead, which lets the player answer letters. The same text
        // twice makes two applications, as each comes from its own stranger.
        game.Start(player => Applied(player.Level(18).InGuild(guild: "guild_pond"), Letter, Letter));
        game.Until(() => game.Guilds.Guild is not null, "the guild is there");
        game.Guilds.ShowOverviewWindow();
        game.Until(() => game.Host.World.Find<GuildInvitesNewIndicator>()!.IndicatorBase.Active, "a sign tells of letters", 65);
        game.Picture("guild-letters-new");
        game.Click("Letters");
        game.Until(() => game.Shows("wants to join you"), "the letters are there");
        // Applies directly on the server while the window is open, so the open list has to pick up
        // the newcomer without being opened again.
        game.OnServer(player => game.Server.Services.GetRequiredService<GuildPost>().Apply(
            player.Documents, GuildsOfServer.Of(player)!,
            game.Server.Services.GetRequiredService<GuildPeople>().Stranger(player.Documents), Late, player.Now));
        // Two letters from the preparation and this late one make 3.
        game.Until(() => game.Guilds.GetInviteManager().GuildInvites.Count == 3, "another one comes while the lead looks", 70);
        game.Click("Accept");
        // The question quotes the letter, so its content begins with a quotation mark and then the
        // text of the applicant.
        Assert.StartsWith("\"My flamingos said", game.Popup<StandardNotification>().Content!.Content);
        game.Picture("guild-letter-question");
        // Answering No leaves all three letters in place, which the countdown further down relies
        // on.
        game.Answer("No");
        game.Picture("guild-letters");
        game.Click("UserSearchField");
        game.Player.Type("ABC");
        game.Click("Invite");
        game.Answer("OK");

        // The name is read now because the letter disappears once he is accepted; it is needed at
        // the end to find him among the members and on the board.
        var name = game.Guilds.GetInviteManager().GuildInvites[0].Username!;
        game.Click("Visit");
        game.Arrive();
        Assert.Equal(InstanceType.Applicant, game.Service<IInstanceManager>().Current.Type);
        game.Picture("guild-applicant-visit");
        game.Click("ApplicantName");
        game.Run(1);
        game.Picture("guild-applicant");
        // This accepts from within the park of the applicant. The game then travels home, so
        // Arrive has to come before the message is answered.
        game.Click("Accept");
        game.Answer("Yes");
        game.Arrive();
        game.Answer("OK");
        // Counts 2, then 1: of three letters one was accepted. Waiting for the count before each
        // click keeps Decline from hitting a list that still shows the letter answered before.
        foreach (var left in Enumerable.Range(1, 2).Reverse())
        {
            game.Until(() => game.Guilds.GetInviteManager().GuildInvites.Count == left, $"{left} are left");
            game.Click("Decline");
            game.Answer("Yes");
            game.Answer("OK");
        }
        game.Until(() => game.Shows("NoInvitesText"), "none is left");
        game.Click("Take no applications");
        game.Picture("guild-search-question");
        game.Answer("No");
        // The answer was No, so the guild goes on taking applications.
        Assert.True(game.Guilds.Guild!.Searching);
        game.Click("Members");
        game.Until(() => game.Guilds.Guild!.Members.Any(member => member.Username == name), "he is a member");
        game.Click("Board");
        game.Until(() => game.Shows($"{name} has joined the guild. Welcome!"), "the board tells of him");
    }

    [Fact]
    public void However_much_one_applicant_has_written_the_panel_of_the_next_is_within_reach()
    {
        // The second letter is 9 times 19 characters, 171 in all, against a short first one, so
        // that panels of different height stand in the list.
        game.Start(player => Applied(
            player.Level(18).InGuild(guild: "guild_pond"), Letter, string.Concat(Enumerable.Repeat("Let me in, please! ", 9))));
        game.Until(() => game.Guilds.Guild is not null, "the guild is there");
        game.Guilds.ShowOverviewWindow();
        game.Click("Letters");
        // Nobody is accepted here, so both letters are there again in the second round and the
        // place still points to the right one.
        foreach (var place in Enumerable.Range(0, 2))
        {
            game.Until(() => Visits.Count == 2, "the letters are there");
            game.Click(Visits[place]);
            game.Arrive();
            game.Picture($"guild-applicant-{place}");
            game.Click("ApplicantName");
            game.Run(1);
            // The long text must not push the button out of reach in the applicant's panel either.
            Assert.True(game.CanClick("Accept"));
            game.Click("Home");
            game.Arrive();
        }
    }

    [Fact]
    public void However_often_an_applicant_has_pressed_enter_he_can_be_accepted()
    {
        // Sixty line breaks between two words make a letter that is very tall but has few
        // characters, which a limit on length alone would not catch.
        game.Start(player => Applied(player.Level(18).InGuild(guild: "guild_pond"), $"Hello{new string('\n', 60)}Bye"));
        game.Until(() => game.Guilds.Guild is not null, "the guild is there");
        game.Guilds.GetInviteManager().ShowGuildInviteWindow();
        game.Click("Accept");
        game.Picture("guild-letter-long");
        game.Answer("Yes");
        // The only letter is answered, so the list has to become empty.
        game.Until(() => game.Guilds.GetInviteManager().GuildInvites.Count == 0, "he is taken in");
    }

    [Fact]
    public void An_applicant_is_taken_within_two_minutes_and_greeted()
    {
        // No step below answers the application, so the neighbours have to be alive for the guild
        // to take him in. This is set before the start.
        game.NeighbourLife = true;
        game.Start(player => player.Level(18).Place(Hall, 28, 28));
        game.Click(game.Thing(Hall));
        game.Run(0.5);
        game.Picture("guild-hall");
        // Without a guild the menu offers the way to one, but not the list.
        Assert.False(game.CanClick("icon_guild_list"));
        game.Click("icon_guild_enter");
        game.Popup<ChangeUserNameNotification>();
        game.Player.Type("Frieda");
        game.Click("Confirm");
        game.Answer("OK");
        game.Picture("guild-find");

        // Opens the application form directly with the id and name of the guild, which spares the
        // test the way through the search.
        game.Service<IMessageBus>().Show(new ShowPopupMessage(this, typeof(GuildApplicationNotification), [], new GuildApplicationNotificationData
        {
            Guild = new() { Id = ObjectId.Of("guild guild_pond"), Name = "The Pond People" },
        }));
        var popup = game.Popup<GuildApplicationNotification>();
        game.Click("MessageField");
        game.Player.Type("  I love p");
        // So far there are 10 characters, but only 8 without the blanks in front, and that is too
        // little to send. With the rest it is 13 without the blanks, and Send works.
        Assert.False(popup.SendButton.Interactable);
        game.Player.Type("onds!");
        game.Picture("guild-application");
        game.Click("Send");
        game.Answer("Yes");
        game.Answer("OK");
        game.Until(() => game.Shows("You have applied"), "it stands in the list");
        game.Picture("guild-applied");
        // The guild answers after a while and not at once, so the limit is well above that of
        // other waits.
        game.Until(() => game.Guilds.Guild is not null, "the guild has taken him", 150);
        game.Picture("guild-welcome");
        Assert.Equal("The Pond People", game.Guilds.Guild!.Name);
        game.Answer("Great!");
        game.SeeWindow(nameof(GuildOverviewWindow));
    }

    [Fact]
    public void Of_two_invitations_one_is_declined_and_one_accepted()
    {
        (game.Language, game.Size) = ("DE", (1024, 600));
        // He is in no guild here, as an invitation is only of use to somebody without one.
        game.Start(player => Invited(player.Level(18).Place(Hall, 28, 28), "guild_hay", "guild_pond"));
        game.Click(game.Thing(Hall));
        game.Run(0.5);
        game.Click("icon_guild_enter");
        game.Popup<ChangeUserNameNotification>();
        game.Player.Type("Frieda");
        game.Click("Confirm");
        game.Answer("OK");
        game.Until(() => Letters.Count == 2, "both letters are there");
        game.Picture("guild-invited");
        // Both rows have buttons of the same names, so a click by name alone could answer the
        // wrong guild.
        game.Click(Answering("Heu und Heiter", "Decline"));
        game.Answer("Ja");
        game.Answer("OK");
        game.Until(() => Letters.Count == 1, "one is left");
        game.Click(Answering("The Pond People", "Accept"));
        game.Picture("guild-invited-question");
        game.Answer("Ja");
        game.Picture("guild-invited-accepted");
        game.Answer("OK");
        game.Until(() => game.Guilds.Guild?.Name == "The Pond People", "he is a member");
        // As a member he has no more use for the window with invitations, so it must have closed
        // by itself.
        Assert.Null(game.Host.World.Find<GuildApplicantInvitesWindow>());
        // Gives the game time to ask the server for news again. He knows of his membership
        // already, so no second message may come up.
        game.Run(65);
        Assert.Null(TestGame.FrontPopup);
        game.Restart();
        game.Until(() => game.Guilds.Guild?.Name == "The Pond People", "he still is");

        // Finds the button with the given name in the row of the given guild. Rows whose guild
        // part is inactive are left out, and Single fails if no row or more than one fits.
        Element Answering(string guild, string answer) => game.Host.World.FindAll<GuildApplicantInviteViewModel>()
            .Single(row => row.ByGuildState.Active && row.GuildName.Content == guild).ByGuildState.FindAllBelow<Element>()
            .First(element => element.Object.Name == answer);
    }

    /// <summary>
    /// The Visit buttons that have a spot on the screen, looked up afresh at each call, so that
    /// Until sees the list change. Buttons out of view are left out, as they could not be clicked.
    /// </summary>
    private List<Element> Visits =>
        [.. game.Host.World.FindAll<Element>().Where(element => element.Object.Name == "Visit" && game.SpotOn(element) is not null)];

    /// <summary>
    /// Invitations to the player himself; GuildInvites, used above, holds the applications to his
    /// guild.
    /// </summary>
    private List<VOApplicantGuildInvite> Letters => game.Guilds.GetInviteManager().ApplicantInvites;

    /// <summary>
    /// Puts one invitation per guild on the server, in the order given. Each id is that of a guild
    /// there from the start, without the word "guild" and the blank in front: "guild_hay" becomes
    /// "guild guild_hay".
    /// </summary>
    private static PreparedPlayer Invited(PreparedPlayer player, params string[] guilds) => player.With(self =>
    {
        foreach (var guild in guilds)
            player.Feature<GuildPost>().Invite(
                self.Documents, self.Documents.Find<GuildRecord>(ObjectId.Of($"guild {guild}"))!, GuildPeople.Member(self), self.Now);
    });

    /// <summary>
    /// Puts one application per text on the server, each from a stranger of its own. The player
    /// must be in a guild before this runs, so InGuild comes first in the chain.
    /// </summary>
    private static PreparedPlayer Applied(PreparedPlayer player, params string[] letters) => player.With(self =>
    {
        var (guild, people) = (GuildsOfServer.Of(self)!, player.Feature<GuildPeople>());
        foreach (var letter in letters)
            player.Feature<GuildPost>().Apply(self.Documents, guild, people.Stranger(self.Documents), letter, self.Now);
    });
}
