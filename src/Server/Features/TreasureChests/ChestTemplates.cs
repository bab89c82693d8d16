/*
 * Turns each row of the table "chests" into a template for the client, with its times in minutes
 * and its possible rewards. Each reward is passed on whole as the action, and its own number
 * "weight" is repeated beside it as the chance.
 */
using Halvorn.Fennic.Rules.Economy;

namespace Halvorn.Fennic.Server.Features.TreasureChests;

/// <summary>When a treasure chest is full again, and what may lie in it.</summary>
internal sealed class ChestTemplates(Tables tables) : IFeature
{
    [Templates("user")]
    public object GetTreasureChestTemplates() => new
    {
        Templates = tables.Read<Row>("chests").Select(chest => new
        {
            _id = chest.Id,
            SpawnBaseTimeMinutes = chest.BaseMinutes,
            SpawnIncreaseTimeMinutes = chest.IncreaseMinutes,
            MaxTimeMinutes = chest.MostMinutes,
            Actions = chest.Rewards.Select(reward => new { Chance = reward.Number("weight"), Action = reward }),
        }),
    };

    private sealed record Row(string Id, int BaseMinutes, int IncreaseMinutes, int MostMinutes, IReadOnlyList<Entry> Rewards);
}
