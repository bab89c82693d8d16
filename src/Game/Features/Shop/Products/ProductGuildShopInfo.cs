using Halvorn.Core.Service;
using Halvorn.Fennic.Rules.Guilds;
using Halvorn.Fennic.Rules.Shop;
using Halvorn.Fennic.Social.Guilds;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Features.Shop.Products;

/// <summary>A product that only members of a guild can buy, the more of it the further they have come in it.</summary>
public class ProductGuildShopInfo : ProductShopInfo
{
    [JsonProperty] public int GuildMinLevel { get; set; }

    /// <summary>Whose description it shares.</summary>
    [JsonProperty] public ShopCategory? DescriptionCategory { get; set; }

    private static IGuildManager? Guilds => ServiceLocator.GetService<IGuildManager>();
    private static int MemberLevel => Guilds?.UserMember?.Level ?? 0;

    public override int GetCurrentBuyLimit(int userLevel) =>
        Guilds?.Guild?.CurrentLevel >= GuildMinLevel ? base.GetCurrentBuyLimit(MemberLevel) : 0;

    public override ShopItemLockedReason LockOf(int amount, bool affordable) =>
        new GuildTerms(GuildMinLevel, MinLevel).LockOf(Guilds?.Guild?.CurrentLevel, MemberLevel) is var ofGuild
        && ofGuild != ShopItemLockedReason.Unlocked ? ofGuild : base.LockOf(amount, affordable);
}
