/*
 * Hands out the gift of one guest, or those of several at once for a price. Both commands go
 * through Take, which counts the gifts and lets TakeFrom draw one for each guest. TakeFrom refuses
 * a guest whose gift is not ready, and otherwise sets his next wait.
 */
using Halvorn.Fennic.Rules.Statistics;
using Halvorn.Fennic.Server.Features.Actions;
using Halvorn.Fennic.Server.Features.Economy;
using Halvorn.Fennic.Server.Features.Statistics;

namespace Halvorn.Fennic.Server.Features.Npcs;

/// <summary>Draws the gifts that guests bring. Each one takes them longer.</summary>
internal sealed class Gifts(NpcKind kinds, Rewards rewards, Payments payments) : IFeature
{
    [Command]
    public object GrantNpcReward(Player player, string id) => new { Action = Take(player, [id])[0] };

    [Command]
    public object GrantAllNpcRewards(Player player, string[] npcList, Price pricePayed)
    {
        if (npcList.Length == 0) throw new Refusal("Nobody has a gift.");
        // Paid once for the whole list, and before it is known whether each guest has a gift.
        payments.TakeAgreed(player, payments.GetBuyOption("collect_all_npc_rewards"), pricePayed);
        return new { Actions = Take(player, npcList) };
    }

    private IReadOnlyList<Entry> Take(Player player, IReadOnlyList<string> ids)
    {
        player.Get<PlayerStatistics>().Raise(Tallies.CharactersCollected(ids.Count));
        return rewards.GrantInReply(player, [.. ids.Select(id => TakeFrom(player, kinds.Find(player, id)))]);
    }

    private Entry TakeFrom(Player player, Npc npc)
    {
        var kind = kinds[npc.NpcId];
        if (kind.IsSpecial || npc.RewardCooldown is not { } ready || !player.HasCome(ready)) throw new Refusal($"{npc.Id} has no gift yet.");
        // Raised first, because the wait follows from the new count: after his third gift he waits
        // WaitAfter(3).
        npc.RewardAmount++;
        npc.RewardCooldown = player.Now.AddSeconds(kind.Times.WaitAfter(npc.RewardAmount));
        return rewards.DrawOne(kind.Gifts, NpcRow.Chance);
    }
}
