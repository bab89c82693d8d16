/*
 * Opens treasure chests and sells the end of their waiting time. Both commands go through Find for
 * the building and its row, then through FullAt for the moment the chest is full. That moment
 * follows from two values kept on the building, the last opening and the number of openings, so
 * the two must be changed together.
 */
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.Statistics;
using Halvorn.Fennic.Rules.TreasureChests;
using Halvorn.Fennic.Server.Features.Actions;
using Halvorn.Fennic.Server.Features.Buildings;
using Halvorn.Fennic.Server.Features.Constants;
using Halvorn.Fennic.Server.Features.Economy;
using Halvorn.Fennic.Server.Features.Parks;
using Halvorn.Fennic.Server.Features.Statistics;

namespace Halvorn.Fennic.Server.Features.TreasureChests;

/// <summary>Draws what lies in a treasure chest. Each time it takes longer to fill again, until the player pays for its time.</summary>
internal sealed class Chests(
    Tables tables, BuildingKind buildings, Rewards rewards, Payments payments, GameConstants constants) : IFeature
{
    private readonly IReadOnlyList<ChestRow> rows = tables.Read<ChestRow>("chests");

    [Templates("user")]
    public object GetTreasureChestTemplates() => new
    {
        Templates = rows.Select(chest => new
        {
            _id = chest.Id,
            SpawnBaseTimeMinutes = chest.BaseMinutes,
            SpawnIncreaseTimeMinutes = chest.IncreaseMinutes,
            MaxTimeMinutes = chest.MostMinutes,
            Actions = chest.Rewards.Select(reward => new { Chance = reward.Number(ChestRow.Weight), Action = reward }),
        }),
    };

    [Command]
    public Entry OpenTreasureChest(Player player, string instanceId)
    {
        var (building, chest) = Find(player, instanceId);
        if (!player.HasCome(DateTimeOffset.FromUnixTimeSeconds(FullAt(building, chest)))) throw new Refusal("The chest isn't full yet.");
        building.LastTreasureChest = player.Now;
        building.TreasureChestsOpened++;
        player.Get<PlayerStatistics>().Raise(Tallies.ChestOpened(chest.Id));
        // A single entry is drawn by weight and granted, so the reply is the first of a list of
        // one.
        return rewards.GrantInReply(player, [rewards.DrawOne(chest.Rewards, ChestRow.Weight)])[0];
    }

    /// <summary>The price falls with time, and the player pays what it was when he was asked.</summary>
    [Command]
    public void ResetChestTimer(Player player, string instanceId, Price pricePayed)
    {
        var (building, chest) = Find(player, instanceId);
        var now = player.Now.ToUnixTimeSeconds();
        var left = FullAt(building, chest) - now;
        if (left < 1) throw new Refusal("The chest is full already.");
        // A shown price above the present one passes and is charged as shown: asked at 5 and now
        // 4, the player pays 5. A shown 3 is refused, as is another currency.
        if (pricePayed is not BalancePrice { Currency: Currency.Premium, Amount: var shown }
            || shown < ChestTimes.PriceToReset(left, name => constants[name]))
            throw new Refusal("The price has changed.");
        // Payment comes first, so that an exception here leaves the timer as it was.
        payments.Take(player, pricePayed);
        building.TreasureChestsOpened = 0;
        building.LastTreasureChest = DateTimeOffset.FromUnixTimeSeconds(chest.Times.OpenedBeforeReset(now));
    }

    /// <summary>
    /// A chest never opened counts as opened at second 0 of Unix time, in 1970.
    /// </summary>
    private static long FullAt(Building building, ChestRow chest) =>
        chest.Times.FullAt(building.LastTreasureChest?.ToUnixTimeSeconds() ?? 0, building.TreasureChestsOpened);

    /// <summary>
    /// Refuses an unknown building, one whose template names no chest in the table, and one that
    /// still has a completion time.
    /// </summary>
    private (Building Building, ChestRow Chest) Find(Player player, string id)
    {
        var building = player.Park.One<Building>(id) ?? throw new Refusal($"There is no building \"{id}\" in the park.");
        var chest = rows.FirstOrDefault(row => row.Id == buildings[building.TemplateId].TreasureChest);
        if (chest is null || building.CompletionTime is not null) throw new Refusal("That is no chest to open.");
        return (building, chest);
    }
}
