/*
 * Turns upgrade rows into the stages sent to the client, numbered by their order in the table.
 */
using Halvorn.Fennic.Server.Features.Economy;

namespace Halvorn.Fennic.Server.Features.Buildings;

/// <summary>The stages of an upgrade as the client reads them.</summary>
internal static class UpgradeTemplates
{
    /// <summary>
    /// The first row becomes stage 1, and 10 minutes are sent as 600 seconds. Without a bonus type
    /// the list of boni is empty, whatever the row's amount.
    /// </summary>
    public static IEnumerable<object> Of(string template, IEnumerable<UpgradeRow> upgrades, string? bonus) =>
        upgrades.Select((upgrade, index) => new
        {
            Id = UpgradeRow.IdOf(template, index + 1),
            Stage = index + 1,
            UpgradeDuration = upgrade.Minutes * 60,
            MinLevel = upgrade.Level,
            UpgradeBoni = bonus is null ? [] : new[] { new { Type = bonus, Amount = (double)upgrade.Bonus } },
            RequiredProducts = Array.Empty<object>(),
            Price = new Price[] { new BalancePrice(upgrade.Price) },
            Icon = template,
        });
}
