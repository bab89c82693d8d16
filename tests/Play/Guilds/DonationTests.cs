using Halvorn.Fennic.Rules.Guilds;
using Halvorn.Fennic.Social.Guilds.Donations;
using Halvorn.Tests.Play.Events;

namespace Halvorn.Tests.Play.Guilds;

/// <summary>The player leads a guild that collects for more places, and fills the tin alone.</summary>
public sealed class DonationTests : PlayTest
{
    [Fact]
    public void What_is_given_in_coins_and_diamonds_brings_the_guild_more_places()
    {
        game.Start(player => player.Level(20).Coins(30_000).Diamonds(100).InGuild(days: 3));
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

        game.Picture("guild-donations-full");
        game.Click("Fetch it");
        game.Answer("OK");
        game.Until(() => game.Guilds.Guild!.MaxMembers == places + 2, "the guild has more places");

        game.Restart();
        Open();
        Assert.Equal(places + 2, game.Guilds.Guild!.MaxMembers);
        game.Guilds.GetDonationManager().ShowHistoryWindow();
        game.SeeWindow(nameof(GuildDonationHistoryWindow));
        game.Until(() => game.Shows("40,000 Coins for \"Two more chairs\""), "the history tells of it");
        game.Picture("guild-donation-history");
    }

    private void Open()
    {
        game.Until(() => game.Guilds.Guild is not null, "the guild is known");
        game.Guilds.GetDonationManager().ShowWindow();
        game.SeeWindow(nameof(GuildDonationRankingWindow));
    }
}
