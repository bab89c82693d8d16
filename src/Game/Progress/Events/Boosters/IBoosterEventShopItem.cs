using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.Economy.Prices;

namespace Halvorn.Fennic.Progress.Events.Boosters;

/// <summary>Several card packs at once.</summary>
public interface IBoosterEventShopItem
{
    MongoId Id { get; }
    string BoosterId { get; }
    int BoosterAmount { get; }

    /// <summary>Of all of them.</summary>
    VOPrice Price { get; }

    BoosterEventBannerType BannerType { get; }

    /// <summary>Names and values of what the banner says, in turn.</summary>
    IReadOnlyList<string> BannerLocaTokens { get; }
}
