using System.Text.Json;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Server.Features.Actions;
using Halvorn.Fennic.Server.Features.Friends;
using Halvorn.Fennic.Server.Features.SystemLog;

namespace Halvorn.Fennic.Server.Features.Levels;

/// <summary>Levels, what they need and what they bring.</summary>
internal sealed class PlayerLevels(Tables tables, Rewards rewards, FriendGifts gifts, Recruits recruits) : IFeature
{
    /// <summary>What client and server may be apart by rounding bonuses.</summary>
    private const long Tolerance = 2;

    private readonly IReadOnlyList<Row> rows = tables.Read<Row>("levels");

    [UserRecord] public long CurrentXp(Player player) => player.Get<Experience>().Xp;
    [UserRecord] public int CurrentLevel(Player player) => player.Get<Experience>().Level;

    [Templates("user")]
    public IEnumerable<object> GetLevels() =>
        rows.Select(row => new { _id = $"level_{row.Level}", row.Level, row.NeededXp, Actions = row.Rewards });

    /// <summary>Beyond the last level it is no more than for that one.</summary>
    public long NeededFor(int level) => rows.Last(row => row.Level <= level).NeededXp;

    /// <summary>The client has reached one or more levels at once and has taken their rewards.</summary>
    /// <returns>What he may choose from besides.</returns>
    [Command]
    public object LevelUp(Player player, int level, JsonElement[] actionParams)
    {
        var experience = player.Get<Experience>();
        var reached = rows.Where(row => row.Level > experience.Level && row.Level <= level).ToList();
        if (reached.Count == 0 || reached[^1].Level != level) throw new Refusal($"Level {level} can't follow level {experience.Level}.");
        if (experience.Xp + Tolerance < reached[^1].NeededXp) throw new Refusal($"Level {level} needs {reached[^1].NeededXp} experience.");
        foreach (var (row, ids) in reached.Zip(actionParams.Concat(Enumerable.Repeat<JsonElement>(default, reached.Count))))
        {
            experience.Level = row.Level;
            player.Get<Journal>().Add(player.Now, "level_up", new { row.Level });
            rewards.Grant(player, row.Rewards, ids);
        }
        recruits.Reward(player);
        return new { FriendGifts = gifts.OfferForLevel(player) };
    }

    [Action]
    public void GrantXp(Player player, long amount, int perLevel = 0) =>
        player.Get<Experience>().Xp += RewardAmounts.AtLevel(player.Get<Experience>().Level, amount, perLevel);

    [Command("grantXp"), Developer] public void GrantFreeXp(Player player, long amount) => GrantXp(player, amount);

    private sealed record Row(int Level, long NeededXp, IReadOnlyList<Entry> Rewards);
}
