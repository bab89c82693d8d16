/*
 * Follows three emblems in the shop, first for a member of a guild of level 1 and then for the
 * same player without a guild. Locks asks the cards why each thing is locked, and News reads the
 * badges that are showing. Both look at the shop anew at each call, so it must be open at the
 * emblems by then.
 */
using Halvorn.Fennic.Features.Shop.Browsing;
using Halvorn.Fennic.Rules.Guilds;
using Halvorn.Fennic.Rules.Shop;
using Halvorn.Tests.Play.Events;
using Halvorn.Tests.Play.Shop;

namespace Halvorn.Tests.Play.Guilds;

/// <summary>The shop has things that only members of guilds can buy.</summary>
public sealed class WaresTests : PlayTest
{
    /// <summary>
    /// The order counts: Locks keeps it, and the test expects column unlocked, banner short of a
    /// member level and statue short of a guild level.
    /// </summary>
    private readonly string[] wares = ["column", "banner", "statue"];

    [Fact]
    public void What_the_guild_has_reached_can_be_bought_until_the_player_leaves_it()
    {
        game.Start(player => player.Level(20).Coins(50_000).Features("shop")
            .InGuild(GuildMemberRole.Member, "guild_hay", change: static guild => guild.Level = 1));
        game.Until(() => game.Guilds.Guild is not null, "the guild is there");
        // He has passed the levels of all three as a player, which says nothing about the guild.
        foreach (var name in wares) game.Shop.ToggleNew(game.Shop.GetItem($"product_deco_emblem_{name}")!, true);
        game.OpenShop("Decorations", "Emblems");
        // An empty list would pass here, hence the next check. All three are marked as new, but
        // the badges count only the one that can be bought.
        Assert.All(News(), static count => Assert.Equal("1", count));
        Assert.NotEmpty(News());
        Assert.Equal(
            [ShopItemLockedReason.Unlocked, ShopItemLockedReason.GuildMemberLevelRequired, ShopItemLockedReason.GuildLevelRequired], Locks());
        game.PictureOfProducts("guild-wares");
        game.CloseWindow();

        game.Guilds.GetMemberManager().DeleteMember(game.Guilds.UserMember!.Id);
        game.Answer("Yes");
        game.Until(() => game.Guilds.Guild is null, "he has left");
        game.Run(1);
        game.Answer("OK");
        game.OpenShop("Decorations", "Emblems");
        // Without a guild this reason takes the place of both missing levels.
        Assert.All(Locks(), static reason => Assert.Equal(ShopItemLockedReason.GuildRequired, reason));
        Assert.Empty(News());
        game.PictureOfProducts("guild-wares-locked");
    }

    private IEnumerable<ShopItemLockedReason> Locks() => wares.Select(name => game.Card($"deco_emblem_{name}").Item!.GetLockedState());

    /// <summary>What the badges of the shop say.</summary>
    private IEnumerable<string> News() => game.Host.World.FindAll<ShopItemsNewIndicator>().Select(static news => news.Indicator)
        .Where(static badge => badge.Object.Active).Select(static badge => badge.Label);
}
