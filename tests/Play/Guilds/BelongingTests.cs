/*
 * Changes a player's membership on the server while his game is running and checks how the game
 * learns of it. Prepare acts on the server's side, and game.Guilds shows what the game itself
 * believes; between the two lies a time in which they disagree. The tests either wait for the news
 * to arrive, or let the player act within that time and look at the answer. Others have him leave
 * by his own choice and check his park, the shop and his purchases afterwards.
 */
using Halvorn.Fennic.Rules.Guilds;
using Halvorn.Fennic.Rules.Shop;
using Halvorn.Fennic.Social.Guilds;
using Halvorn.Tests.Play.Events;
using Halvorn.Tests.Play.Shop;
using GuildFeature = Halvorn.Fennic.Server.Features.Guilds.Guilds;

namespace Halvorn.Tests.Play.Guilds;

/// <summary>Others decide too whether a player is in a guild: his game hears of it with its news.</summary>
public sealed class BelongingTests : PlayTest
{
    [Fact]
    public void A_player_is_greeted_when_he_is_taken_in_and_his_windows_close_when_he_is_thrown_out()
    {
        game.Start(player => player.Level(18));
        Assert.Null(game.Guilds.Guild);
        game.Prepare(static player => player.InGuild(GuildMemberRole.Member));
        // Nothing in the game has asked for this, so it has to wait for the regular news, for
        // which 90 seconds are allowed.
        game.Until(() => game.Guilds.Guild is not null, "his game hears that he is in", 90);
        game.Answer("Great!");
        game.SeeWindow("GuildOverviewWindow");
        Assert.Equal("First Steps", game.Guilds.Guild!.Name);
        game.Picture("guild-welcome");

        game.Prepare(static player => player.With(thrownOut => player.Feature<GuildFeature>().Leave(thrownOut)));
        game.Until(() => game.Guilds.Guild is null, "his game hears that he is out", 90);
        game.Picture("guild-thrown-out");
        game.Answer("OK");
        // The guild's name is gone from the screen, so the window that was open has closed with
        // the membership.
        Assert.False(game.Shows("First Steps"));

        // Whoever is in a guild already isn't greeted again.
        game.Restart(static player => player.InGuild(GuildMemberRole.Member));
        // As long as the waits above, so a greeting would have had time to appear.
        game.Run(90);
        Assert.NotNull(game.Guilds.Guild);
        Assert.Null(TestGame.FrontPopup);
    }

    [Theory]
    [InlineData("Donations"), InlineData("Board"), InlineData("Send"), InlineData("Members"), InlineData("Letters"), InlineData("History")]
    public void Who_asks_for_something_after_he_was_thrown_out_is_told_at_once(string wanted)
    {
        game.Start(player => player.Level(18).InGuild(GuildMemberRole.CoLead));
        game.Until(() => game.Guilds.UserMember is not null, "the guild is there");
        game.Guilds.ShowOverviewWindow();
        // A message can only be sent from the board and with something in its field, so both are
        // made ready while he is still a member.
        if (wanted == "Send")
        {
            game.Click("Board");
            game.Click("UserMessageField");
            game.Player.Type("Good evening!");
        }
        // From here on the server knows that he is out, but the game doesn't yet: the click below
        // is what finds out.
        game.Prepare(static player => player.With(thrownOut => player.Feature<GuildFeature>().Leave(thrownOut)));
        game.Click(wanted);
        // Three seconds instead of 90: the answer to his request has to tell him, not the next
        // news.
        game.Until(() => game.Shows("You are no longer a member of First Steps."), "he reads why", 3);
        game.Answer("OK");
        game.Run(1);
        Assert.Null(TestGame.FrontPopup);
        // GuildBaseWindow is looked for by its type, so the guild window must be gone whichever of
        // its pages was asked for.
        Assert.Null(game.Host.World.Find<GuildBaseWindow>());
    }

    [Fact]
    public void Whoever_leaves_has_no_emblem_in_his_park_and_buys_nothing_of_what_is_for_members()
    {
        game.Start(player => player.Level(20).Coins(20_000).Features("shop").Place("deco_emblem_column", 30, 32)
            .InGuild(GuildMemberRole.Member, "guild_big_ears"));
        // The emblem arrives after the start. Without this wait, its absence at the end would
        // prove nothing.
        game.Until(() => game.Guilds.GetEmblemManager().Emblem is not null, "the emblem is there");
        game.LookAt(30, 32);
        game.Guilds.ShowOverviewWindow();
        game.Click("Members");
        game.Click(game.Guilds.UserMember!.Username);
        game.Click("Leave the guild");
        game.Answer("Yes");
        game.Answer("OK");
        Assert.Null(game.Host.World.Find<GuildBaseWindow>());
        // Checked without running the game on, so the emblem has to go together with the
        // membership and not with later news.
        Assert.Null(game.Guilds.GetEmblemManager().Emblem);
        game.Run(1);
        game.Picture("guild-left-park");

        game.OpenShop("Decorations", "Emblems");
        game.PictureOfProducts("guild-left-shop");
        // The emblems are still on show in the shop, but each card is locked and names the guild
        // as its reason.
        Assert.All(game.Cards, static card => Assert.Equal(ShopItemLockedReason.GuildRequired, card.LockedReason));
    }

    [Theory]
    [InlineData(false), InlineData(true)]
    public void What_a_member_has_bought_is_his_though_he_leaves_at_once_or_was_thrown_out_a_moment_ago(bool thrownOut)
    {
        game.Start(player => player.Level(20).Coins(20_000).Features("shop").InGuild(GuildMemberRole.Member, "guild_big_ears"));
        game.Until(() => game.Guilds.UserMember is not null, "the guild is there");
        // The game still takes him for a member, so the shop lets him buy although the server has
        // already let him go.
        if (thrownOut) game.Prepare(static player => player.With(self => player.Feature<GuildFeature>().Leave(self)));
        game.OpenShop("Decorations", "Emblems");
        game.Click(game.Card("deco_emblem_column").FilledState);
        game.Answer("Buy");
        game.CloseWindow();
        game.Guilds.ShowOverviewWindow();
        game.Click("Members");
        // Someone thrown out learns of it from the click on Members above. Someone who leaves has
        // to go through his own name first, and both then come to the same closing message.
        if (!thrownOut)
        {
            game.Click(game.Guilds.UserMember!.Username);
            game.Click("Leave the guild");
            game.Answer("Yes");
        }
        game.Answer("OK");
        game.Agree();
        // One column is held either way, so the purchase is neither lost with the membership nor
        // counted twice.
        Assert.Equal(1, game.Held("deco_emblem_column"));
    }
}
