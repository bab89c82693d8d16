using Halvorn.Fennic.Rules.Conditions;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Server.Features.Economy;
using Halvorn.Fennic.Server.Features.Items;
using Halvorn.Fennic.Server.Features.Packages;
using Halvorn.Fennic.Server.Features.Triggers;
using Halvorn.Fennic.Server.Features.Unlocking;
using Halvorn.Fennic.Server.Features.Warehouse;

namespace Halvorn.Fennic.Server.Features.Conditions;

/// <summary>Counts for the conditions that ask what the player owns and has behind him.</summary>
internal sealed class PlayerConditions(Unlocks unlocks, Catalogue catalogue, PaymentTemplates payment, UnlockedPackages packages) : IFeature
{
    [Condition]
    public long PlayerHasBalance(
        Player player, Currency currency = Currency.Default, CompareType compareType = CompareType.GreaterThan, long target = 0) =>
        Marks.OfBalance(player.Read<Wallet>()[currency], compareType, target);

    /// <summary>No game may say that a chance has come true.</summary>
    [Condition]
    public int Probability() => 0;

    [Condition]
    public int ItemBought(Player player, string productId) => player.Read<Stock>().Plain(productId)?.BuyCount ?? 0;

    [Condition]
    public bool AnyProductPartInWarehouse(Player player) =>
        catalogue.All.Any(product => product.ConvertibleInfo is not null && player.Read<Stock>().CountOf(product.Id) > 0);

    [Condition]
    public bool FeatureUnlocked(Player player, string feature) => unlocks.Open(player).Contains(feature, StringComparer.OrdinalIgnoreCase);

    [Condition]
    public bool PaymentPackageNotActive(Player player, string packageId) => !payment.Packages.Where(package => !package.Temporary)
        .Concat(packages.UnlockedPaymentPackages(player)).Any(package => package.PackageId == packageId);

    /// <summary>The game counts a purchase when the player takes it.</summary>
    [Condition(AtMost = true)]
    public int PaymentPackageBought(Player player, string packageId) =>
        player.Read<Purchases>().Packages.GetValueOrDefault(packageId)?.Amount ?? 0;

    [Condition(AtMost = true)]
    public bool AnyPaymentPackageBought(Player player) => player.Read<Purchases>().Packages.Count > 0;

    [Condition]
    public int TriggerExecuted(Player player, string triggerId) => player.Read<TriggerHistory>().Repeated
        .GetValueOrDefault(triggerId, player.Read<TriggerHistory>().Retired.Contains(triggerId) ? 1 : 0);

    /// <summary>How many of its refreshes the game has seen since then is up to the game.</summary>
    [Condition]
    public int? Date(Player player, DateTimeOffset time) => player.HasCome(time) ? null : 0;
}
