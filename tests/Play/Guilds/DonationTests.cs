/*
 * Plays the collections of a guild: choosing a goal, giving coins and diamonds, fetching what a
 * full tin brings, and the events that make gifts count for more. The tests prepare a state on the
 * server by starting collections and setting what has been donated, then act through the client's
 * windows and compare both sides. Server calls need a sender, which In gets for the lead, and Open
 * brings up the donation window once the client knows its guild.
 */
using Halvorn.Fennic.Rules.Guilds;
using Halvorn.Fennic.Server;
using Halvorn.Fennic.Server.Features.Guilds;
using Halvorn.Fennic.Server.Features.Guilds.Donations;
using Halvorn.Fennic.Social.Guilds.Donations;
using Halvorn.Tests.Play.Events;
using Microsoft.Extensions.DependencyInjection;
using GuildsOfServer = Halvorn.Fennic.Server.Features.Guilds.Guilds;

namespace Halvorn.Tests.Play.Guilds;

/// <summary>The player leads a guild that collects for more places, and fills the tin alone.</summary>
public sealed class DonationTests : PlayTest
{
    [Fact]
    public void What_is_given_in_coins_and_diamonds_brings_the_guild_more_places()
    {
        game.Start(player => player.Level(20).Coins(30_000).Diamonds(100).InGuild(days: 3));
        // Read before anything is collected, as the measure for the two places gained.
        var places = game.Guilds.Guild!.MaxMembers;
        Open();
        game.Picture("guild-donations-empty");
        game.Click("Collect for something new");
        game.Picture("guild-donations-choice");
        game.Click("Two more chairs");
        game.Answer("Yes");
        game.Answer("OK");

        game.Click("Give");
        var popup = game.Popup<GuildDonateNotification>();
        game.Picture("guild-donation-popup");
        // Coins are set first, because the diamonds can then only fill what is still missing. The
        // goal is 40,000, so 30,000 coins leave 10,000, and 40 of his 100 diamonds cover that at
        // 250 coins each.
        popup.DefaultAmountPager.SetToMax();
        popup.PremiumAmountPager.SetToMax();
        Assert.Equal((30_000, 40), (popup.DefaultAmountPager.CurrentAmount, popup.PremiumAmountPager.CurrentAmount));
        game.Picture("guild-donation-chosen");
        game.Click("DonateButton");
        game.Picture("guild-donation-question");
        game.Answer("OK");
        game.Until(() => game.Shows("Thank you!"), "the guild thanks him");
        game.Picture("guild-donation-thanks");
        game.Answer("OK");
        // He has come farther as a member.
        game.Answer("Great!");
        Assert.Equal((0, 60), (game.Coins, game.Diamonds));
        // The gift also earns the guild experience, and the client must have the same sum as the
        // server without a restart.
        Assert.Equal(game.OnServer(lead => GuildsOfServer.Of(lead)!.Xp), game.Guilds.Guild!.CurrentXp);

        game.Picture("guild-donations-full");
        // A full tin changes nothing by itself. The places are added when the reward is fetched.
        game.Click("Fetch it");
        game.Answer("OK");
        game.Until(() => game.Guilds.Guild!.MaxMembers == places + 2, "the guild has more places");

        // After a new start the client has to learn the places and the history afresh, which shows
        // that they were kept.
        game.Restart();
        Open();
        Assert.Equal(places + 2, game.Guilds.Guild!.MaxMembers);
        game.Guilds.GetDonationManager().ShowHistoryWindow();
        game.SeeWindow(nameof(GuildDonationHistoryWindow));
        game.Until(() => game.Shows("40,000 Coins for \"Two more chairs\""), "the history tells of it");
        game.Picture("guild-donation-history");
    }

    [Fact]
    public void Generous_days_of_the_guild_make_less_enough()
    {
        // The guild must exist before collections can be started in it, so With comes after
        // InGuild.
        game.Start(player => player.Level(20).Coins(100_000).InGuild(days: 3, change: static guild => guild.Level = 5).With(lead =>
        {
            var donations = player.Feature<GuildDonations>();
            var sender = In(player.Feature<GuildsOfServer>(), lead);
            // Fills the first tin directly, without a payment, so that the event can be fetched at
            // once. The second collection is the one that profits from it.
            donations.Start(sender, "donation_event_donation").Donated = 80_000;
            donations.Start(sender, "donation_members_1");
        }));
        Open();
        game.Picture("guild-event-collected");
        game.Click("Fetch it");
        game.Answer("OK");
        game.Until(() => game.Shows("Generous days"), "the window tells of the event", 5);
        game.Run(2);
        game.Picture("guild-event-running");

        game.Click("Give");
        var popup = game.Popup<GuildDonateNotification>();
        popup.DefaultAmountPager.SetToMax();
        // During the event a coin counts one and a half times. 40,000 divided by 1.5 is 26,666.67,
        // rounded up to 26,667, since 26,666 coins would count only 39,999.
        Assert.Equal(26_667, popup.DefaultAmountPager.CurrentAmount);
        game.Picture("guild-donation-bonus");
        game.Click("DonateButton");
        game.Answer("OK");
        game.Until(() => game.Shows("Thank you!"), "the guild thanks him");
        Assert.Equal(100_000 - 26_667, game.Coins);
        game.Answer("OK");
        game.Answer("Great!");
        // Full with 26,667 coins paid, so the bonus has been counted on the server and not merely
        // shown.
        game.Until(() => game.CanClick("Fetch it"), "the tin is full");

        game.Quit();
        game.Pass(TimeSpan.FromDays(3));
        game.Start();
        Open();
        // Gives the window a moment to fill, or a text that is still to come would pass for one
        // that is gone.
        game.Run(1);
        Assert.False(game.Shows("Generous days"));
    }

    [Fact]
    public void The_next_event_can_be_fetched_as_soon_as_the_last_one_is_over()
    {
        game.Start(player => player.Level(20).InGuild(days: 3, change: static guild => guild.Level = 5).With(lead =>
        {
            // The tin for the next event is already full while one is running, so only the running
            // event can keep it from being fetched.
            player.Feature<GuildDonations>().Start(In(player.Feature<GuildsOfServer>(), lead), "donation_event_donation").Donated = 80_000;
            GuildsOfServer.Of(lead)!.ActiveEvent = new(
                ObjectId.New(), "guild_event_donation", lead.Now, lead.Now.AddMinutes(1), lead.Now.AddMinutes(2));
        }));
        Open();
        game.Until(() => game.Shows("Generous days"), "the window tells of the event");
        Assert.False(game.CanClick("Fetch it"));
        // The limit of 130 reaches just beyond the last of the three times, two minutes after the
        // start.
        game.Until(() => game.CanClick("Fetch it"), "it is over", 130);
    }

    [Fact]
    public void Who_comes_too_late_has_his_money_back()
    {
        (game.Language, game.Size) = ("DE", (1024, 600));
        game.Start(player => player.Level(20).Coins(50_000).InGuild(days: 3)
            .With(lead => player.Feature<GuildDonations>().Start(In(player.Feature<GuildsOfServer>(), lead), "donation_members_1")));
        Open();
        game.Click("Donate");
        game.Popup<GuildDonateNotification>().DefaultAmountPager.SetToMax();
        game.Picture("guild-donation-german");
        // Comes between choice and click: he has chosen the full 40,000, but now only 1,000 are
        // missing. The server refuses the gift as a whole instead of taking a part of it.
        game.OnServer(lead => GuildDonations.Of(In(game.Server.Services.GetRequiredService<GuildsOfServer>(), lead))[0].Donated = 39_000);
        game.Click("DonateButton");
        game.Answer("OK");
        game.Until(() => game.Shows("Andere waren schneller, und so viel fehlt nicht mehr. Deine Spende hast du zurück."), "he reads why");
        game.Picture("guild-donation-late");
        game.Answer("OK");
        Assert.Equal(50_000, game.Coins);
        // Neither side has moved: he has his 50,000 coins, and the tin still holds what the others
        // gave.
        Assert.Equal(39_000, game.Guilds.GetDonationManager().GetActiveDonations()!.Single().Donated);
    }

    [Fact]
    public void After_a_day_with_a_wrong_clock_the_next_guild_is_heard_of_at_once()
    {
        // A time remembered from this session lies 30 days ahead. If the client went by it after
        // the clock is right again, it would take the news of the new guild for old.
        game.ClockAhead = TimeSpan.FromDays(30);
        game.Start(player => player.Level(20).InGuild().With(lead => Collect(player.Feature<GuildDonations>(), lead)));
        game.Run(65);
        game.Quit();
        game.StopServer();
        game.ClockAhead = default;
        game.Start(player => player.With(self => player.Feature<GuildsOfServer>().Leave(self)).InGuild(guild: "guild_pond"));
        Open();
        // The client has asked for news at least once before the collection begins, so it must
        // notice the change later and not just on opening the window.
        game.Run(65);
        game.OnServer(lead => Collect(game.Server.Services.GetRequiredService<GuildDonations>(), lead));
        game.Until(() => game.Shows("Two more chairs"), "he sees what it collects for", 65);

        // Used for both guilds. The lead passed in decides in whose name the collection starts.
        Donation Collect(GuildDonations donations, Player lead) =>
            donations.Start(In(game.Server.Services.GetRequiredService<GuildsOfServer>(), lead), "donation_members_1");
    }

    /// <summary>
    /// Enters the guild for the one deed of running donations and returns the sender that starting
    /// and listing collections require.
    /// </summary>
    private static GuildSender In(GuildsOfServer guilds, Player lead) => guilds.Enter(lead, GuildDeed.RunDonations);

    /// <summary>
    /// Waits for the guild first, because right after a start the client may not know it yet.
    /// </summary>
    private void Open()
    {
        game.Until(() => game.Guilds.Guild is not null, "the guild is known");
        game.Guilds.GetDonationManager().ShowWindow();
        game.SeeWindow(nameof(GuildDonationRankingWindow));
    }
}
