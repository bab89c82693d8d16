/*
 * Keeps the set of feature keys open to each player and refuses what needs a closed one. Features
 * enter it for a new player, by an action or by purchase, and leave it by an action. Other code
 * asks through Require, which reads the set through Open.
 */
using Halvorn.Fennic.Rules.Unlocking;
using Halvorn.Fennic.Server.Features.Economy;

namespace Halvorn.Fennic.Server.Features.Unlocking;

/// <summary>Opens and locks parts of the game.</summary>
internal sealed class Unlocks(Payments payments, ServerOptions options) : IFeature
{
    /// <summary>What the first weeks' tasks open, and nobody can play without.</summary>
    private static readonly UnlockableFeature[] Basics =
    [
        UnlockableFeature.MenuButtons, UnlockableFeature.Warehouse, UnlockableFeature.XpInfo, UnlockableFeature.Shop,
        UnlockableFeature.BalanceUI, UnlockableFeature.Visitors, UnlockableFeature.VisitorInfo, UnlockableFeature.ContextMenus,
        UnlockableFeature.ContextMenusShopButton, UnlockableFeature.MiniNotifications, UnlockableFeature.ParkExtensions,
        UnlockableFeature.WaterDeco, UnlockableFeature.EnclosureContextMenuInfoScreen, UnlockableFeature.SellItems,
        UnlockableFeature.EnclosureContextMenuExtend, UnlockableFeature.EnclosureContextMenuZookeeper,
        UnlockableFeature.ContextMenusDeleteButton, UnlockableFeature.Trade, UnlockableFeature.Bulldozer, UnlockableFeature.TerrainEditor,
    ];

    /// <summary>
    /// With the tutorial on, this is empty and the basics have to be opened one by one.
    /// </summary>
    private readonly string[] openToAll = [.. (options.Tutorial ? [] : Basics).Select(static feature => feature.Key)];

    [NewPlayer]
    public void OpenWhatAllHave(Player player) => player.Get<Unlocked>().Features.UnionWith(openToAll);

    /// <summary>
    /// Adds the basics at each reading, so players who began while the tutorial was on get them too
    /// once it is off. For the same reason a basic feature that was locked is open again at the
    /// next reading. Repeating it does no harm, as a set holds each key once.
    /// </summary>
    [UserRecord("unlocked_objects")]
    public IReadOnlySet<string> Open(Player player)
    {
        OpenWhatAllHave(player);
        return player.Get<Unlocked>().Features;
    }

    public void Require(Player player, UnlockableFeature feature)
    {
        if (!Open(player).Contains(feature.Key)) throw new Refusal($"{feature} is not open yet.");
    }

    /// <summary>
    /// Stores the name in lower case without looking it up, whereas locking and buying refuse an
    /// unknown one.
    /// </summary>
    [Action]
    public void UnlockFeature(Player player, string feature) => player.Get<Unlocked>().Features.Add(feature.ToLowerInvariant());

    [Action]
    public void LockFeature(Player player, string feature) => player.Get<Unlocked>().Features.Remove(Known(feature).Key);

    [Command("unlockFeature")]
    public void BuyFeature(Player player, string feature, string? buyOptionId = null)
    {
        var wanted = Known(feature);
        if (buyOptionId is null || !wanted.IsSoldBy(buyOptionId) || payments.FindBuyOption(buyOptionId) is not { } price)
            throw new Refusal($"{feature} is not for sale at that price.");
        // Add returns false for a key already in the set, so nobody is charged for an open
        // feature.
        if (!player.Get<Unlocked>().Features.Add(wanted.Key)) throw new Refusal($"{feature} is open already.");
        payments.Take(player, price);
    }

    private static UnlockableFeature Known(string name) =>
        UnlockableFeatures.Find(name) ?? throw new Refusal($"There is no feature {name}.");
}
