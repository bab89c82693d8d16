/*
 * Holds a list of gifts for each player in a document of its own. The refresh shows what is
 * waiting, and the command takes one gift by its id, strikes it from the list and pays out its
 * diamonds and actions.
 */
using System.Text.Json;
using System.Text.Json.Serialization;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Server.Features.Actions;
using Halvorn.Fennic.Server.Features.Economy;

namespace Halvorn.Fennic.Server.Features.Support;

/// <summary>Keeps what the support gives a player until he has taken it.</summary>
internal sealed class SupportGifts(Payments payments, Rewards rewards) : IFeature
{
    /// <summary>
    /// An empty list is told as null, the same as no list.
    /// </summary>
    [Refresh]
    public IReadOnlyList<Gift>? PendingSupportRewards(Player player) => player.Read<Gifts>().Pending is { Count: > 0 } gifts ? gifts : null;

    [Command]
    public void FetchSupportReward(Player player, string rewardId, JsonElement actionParams)
    {
        var pending = player.Get<Gifts>().Pending;
        var gift = pending.Find(gift => gift.Id == rewardId) ?? throw new Refusal("There is no such gift.");
        // Struck off before it is paid, so a second call with the same id finds nothing and is
        // refused.
        pending.Remove(gift);
        payments.Give(player, gift.Amount, Currency.Premium);
        rewards.Grant(player, gift.Actions, actionParams);
    }

    /// <param name="Amount">Of diamonds.</param>
    /// <param name="Text">What the support writes to it, if anything.</param>
    internal sealed record Gift(
        [property: JsonPropertyName("_id")] string Id, int Amount, IReadOnlyList<Entry> Actions, string? Text = null);

    [Document("SupportGifts")]
    internal sealed class Gifts
    {
        public List<Gift> Pending { get; set; } = [];
    }
}
