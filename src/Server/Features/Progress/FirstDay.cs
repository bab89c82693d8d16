/*
 * Hands a new player the rows of the table "start", which is read once when the feature is
 * created: money through Payments, products into his Stock, features into his Unlocked set.
 */
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Server.Features.Economy;
using Halvorn.Fennic.Server.Features.Warehouse;

namespace Halvorn.Fennic.Server.Features.Progress;

/// <summary>What lies ready for a new player, from the table "start".</summary>
internal sealed class FirstDay(Tables tables, Payments payments) : IFeature
{
    private readonly IReadOnlyList<Row> rows = tables.Read<Row>("start");

    [NewPlayer]
    public void Begin(Player player)
    {
        // A row of any other kind is passed over without an error.
        foreach (var (kind, id, amount) in rows)
            switch (kind)
            {
                case "balance": payments.Give(player, amount, Enum.Parse<Currency>(id, ignoreCase: true)); break;
                // The table names products without the prefix that stock ids carry.
                case "warehouse": player.Get<Stock>().Add($"product_{id}", amount, player.Now); break;
                case "feature": player.Get<Unlocked>().Features.Add(id); break;
            }
    }

    private sealed record Row(string Kind, string Id, int Amount);
}
