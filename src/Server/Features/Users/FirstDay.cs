/*
 * Hands a new player his first goods and prepares his park, both from the rows of the table
 * "start". Begin gives out the rows for balance, warehouse and features, while Arrange looks up
 * those for thirst, till and litter through Amount. Arrange changes nothing unless the tutorial is
 * switched on.
 */
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.Waste;
using Halvorn.Fennic.Server.Features.Economy;
using Halvorn.Fennic.Server.Features.Parks;
using Halvorn.Fennic.Server.Features.Unlocking;
using Halvorn.Fennic.Server.Features.Warehouse;

namespace Halvorn.Fennic.Server.Features.Users;

/// <summary>What lies ready for a new player, from the table "start".</summary>
internal sealed class FirstDay(Tables tables, Payments payments, ServerOptions options) : IFeature
{
    private readonly IReadOnlyList<Row> rows = tables.Read<Row>("start");

    [NewPlayer]
    public void Begin(Player player)
    {
        // Rows of other kinds match no case and are passed over; Arrange reads its own from the
        // same list.
        foreach (var (kind, id, amount) in rows)
            switch (kind)
            {
                case "balance": payments.Give(player, amount, Enum.Parse<Currency>(id, ignoreCase: true)); break;
                // The table names products without their prefix: "x" becomes "product_x".
                case "warehouse": player.Get<Stock>().Add($"product_{id}", amount, player.Now); break;
                case "feature": player.Get<Unlocked>().Features.Add(id); break;
            }
    }

    /// <summary>Leaves in his park what the first tasks ask for, and nothing else that calls for him.</summary>
    public void Arrange(Player player, Park park)
    {
        if (!options.Tutorial) return;
        // A row for the plant's own template goes before the one for "others"; with neither, the
        // time is set to now.
        foreach (var plant in park.Decorations.Where(plant => plant.WaterTime is not null))
            plant.WaterTime = player.Now.AddMinutes(Amount("thirst", plant.TemplateId) ?? Amount("thirst", "others") ?? 0);
        foreach (var building in park.Buildings) building.TicketOfficeInfo?.Money = Amount("till", building.TemplateId) ?? 0;
        // The table counts pieces, whereas PendingWaste is measured in units of Litter.Piece.
        park.State.PendingWaste = Litter.Piece * (Amount("litter", "pieces") ?? 0);
    }

    /// <summary>
    /// Null means that there is no row, which differs from an amount of 0: a thirst of 0 for a
    /// plant keeps "others" from being used.
    /// </summary>
    private int? Amount(string kind, string id) => rows.FirstOrDefault(row => row.Kind == kind && row.Id == id)?.Amount;

    private sealed record Row(string Kind, string Id, int Amount);
}
