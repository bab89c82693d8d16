using Halvorn.Fennic.Rules.Guilds;
using Halvorn.Fennic.Rules.Shop;
using Halvorn.Tests.Play.Events;
using Halvorn.Tests.Play.Shop;

namespace Halvorn.Tests.Play.Guilds;

/// <summary>The shop has things that only members of guilds can buy.</summary>
public sealed class WaresTests : PlayTest
{
    [Fact]
    public void What_the_guild_has_reached_can_be_bought_until_the_player_leaves_it()
    {
        game.Start(player => player.Level(20).Coins(50_000).Features("shop")
            .InGuild(GuildMemberRole.Member, "guild_hay", change: static guild => guild.Level = 1));
        game.Until(() => game.Guilds.Guild is not null, "the guild is there");
        game.OpenShop("Decorations", "Emblems");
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
        Assert.All(Locks(), static reason => Assert.Equal(ShopItemLockedReason.GuildRequired, reason));
        game.PictureOfProducts("guild-wares-locked");
    }

    private IEnumerable<ShopItemLockedReason> Locks() =>
        new[] { "column", "banner", "statue" }.Select(name => game.Card($"deco_emblem_{name}").Item!.GetLockedState());
}
