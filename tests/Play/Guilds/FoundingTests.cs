/*
 * Plays the founding of a guild through its windows: the menu of the hall asks a player without a
 * name for one and then leads to the creation window. The first guild name is refused and the
 * second accepted, and the balance is read after each attempt. The restart at the end shows that
 * the guild has been kept and not just displayed.
 */
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.Guilds;
using Halvorn.Fennic.Social.Guilds.Founding;
using Halvorn.Fennic.Social.Guilds.Overview;
using Halvorn.Tests.Play.Events;

namespace Halvorn.Tests.Play.Guilds;

/// <summary>A player founds a guild of his own.</summary>
public sealed class FoundingTests : PlayTest
{
    [Fact]
    public void A_guild_costs_diamonds_once_and_is_there_after_a_restart()
    {
        game.Start(player => player.Level(18).Diamonds(100).Place("building_guild", 28, 28));
        game.Click(game.Thing("building_guild"));
        game.Click("icon_guild_enter");
        game.Popup<ChangeUserNameNotification>();
        game.Player.Type("Frieda");
        game.Click("Confirm");
        game.Answer("OK");
        game.Click("Found");
        game.SeeWindow(nameof(GuildCreationWindow));
        game.Click("GuildName");
        game.Player.Type("The Big Ears");
        game.Picture("guild-founding");
        game.Click("PriceDisplay");
        game.Answer("Yes");
        game.Until(() => game.Shows("There is a guild of this name already."), "the player is told that the name is taken");
        game.Picture("guild-founding-refused");
        game.Answer("OK");
        // The refusal costs nothing, although the player had already agreed to the price.
        Assert.Equal(100, game.Balance(Currency.Premium));

        game.Click("GuildName");
        // The field still holds the refused name and typing continues behind it, which gives "The
        // Big Ears & Tails".
        game.Player.Type(" & Tails");
        game.Click("PriceDisplay");
        game.Answer("Yes");
        game.SeeWindow(nameof(GuildOverviewWindow));
        Assert.True(game.Shows("The Big Ears & Tails") && game.Shows("1/10"));
        // Two attempts, one payment: 100 - 60 = 40.
        Assert.Equal(40, game.Balance(Currency.Premium));
        game.Run(1);
        game.Picture("guild-founded");

        game.Restart();
        game.Until(() => game.Guilds.Guild is not null, "the guild is there again");
        var guild = game.Guilds.Guild!;
        Assert.Equal(("The Big Ears & Tails", 1, 10), (guild.Name, guild.CurrentLevel, guild.MaxMembers));
        Assert.Equal(GuildMemberRole.Lead, Assert.Single(guild.Members).Role);
    }
}
