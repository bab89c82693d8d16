using Halvorn.Core.Service;
using Halvorn.Fennic.Rules.Shop;
using Halvorn.Fennic.Social.Guilds;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Features.Shop.Products;

/// <summary>A product that only members of a guild can buy, the more of it the further they have come in it.</summary>
public class ProductGuildShopInfo : ProductShopInfo
{
    [JsonProperty("guild_min_level")]
    public int GuildMinLevel { get; set; }

    /// <summary>Whose description it shares.</summary>
    [JsonProperty("description_category")]
    public ShopCategory? DescriptionCategory { get; set; }

    private static IGuildManager? Guilds => ServiceLocator.GetService<IGuildManager>();

    public override int GetCurrentBuyLimit(int userLevel) =>
        Guilds?.GuildLevel >= GuildMinLevel ? base.GetCurrentBuyLimit(Guilds.MemberLevel) : 0;

    public override ShopItemLockedReason LockOf(int amount, bool affordable) =>
        Guilds?.GuildLevel is not { } guildLevel ? ShopItemLockedReason.GuildRequired
        : guildLevel < GuildMinLevel ? ShopItemLockedReason.GuildLevelRequired
        : Guilds.MemberLevel < MinLevel ? ShopItemLockedReason.GuildMemberLevelRequired
        : base.LockOf(amount, affordable);
}
