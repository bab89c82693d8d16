/*
 * Shapes upgrade rows for the client, taking ids and stage numbers from UpgradeTemplate.AllOf,
 * which counts from 1 in row order.
 */
using Halvorn.Fennic.Server.Features.Economy;

namespace Halvorn.Fennic.Server.Features.Upgrades;

/// <summary>The stages of an upgrade as the client reads them.</summary>
internal static class UpgradeTemplates
{
    /// <summary>
    /// A first row "5 90 200 3" becomes stage 1 with level 5, 5400 seconds, price 200 and bonus 3;
    /// without a bonus type the list is empty.
    /// </summary>
    public static IEnumerable<object> Of(string template, IEnumerable<UpgradeRow> upgrades, string? bonus) =>
        UpgradeTemplate.AllOf(template, upgrades).Select(stage => new
        {
            stage.Id,
            stage.Stage,
            UpgradeDuration = (int)stage.Duration.TotalSeconds,
            stage.MinLevel,
            UpgradeBoni = bonus is null ? [] : new[] { new { Type = bonus, Amount = (double)stage.Row.Bonus } },
            RequiredProducts = Array.Empty<object>(),
            Price = new Price[] { new BalancePrice(stage.Row.Price) },
            Icon = $"icon_{template}",
        });
}
