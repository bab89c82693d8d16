/*
 * Takes piles of debris through their clearing. Starting sets a pile's Time to the moment its
 * layer is due, accelerating pulls that moment to now, and finishing empties Time and takes one
 * layer off. A pile whose Time is null has no work under way. Finishing and both instant commands
 * end in Remove, which drops the piles from the park, adds experience and draws the rewards.
 */
using Halvorn.Fennic.Rules.Debris;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Server.Features.Actions;
using Halvorn.Fennic.Server.Features.Economy;
using Halvorn.Fennic.Server.Features.Levels;
using Halvorn.Fennic.Server.Features.Parks;

namespace Halvorn.Fennic.Server.Features.Debris;

/// <summary>Clears debris away: layer by layer for coins and time, or at once for diamonds.</summary>
internal sealed class DebrisClearing(DebrisKind kinds, Payments payments, Rewards rewards, ServerOptions options) : IFeature
{
    [Command]
    public void StartCleanDebris(Player player, string instanceId, Price pricePayed)
    {
        var pile = player.Park.DebrisWith(instanceId);
        // A layer that is due but not yet finished still has its Time, so it must be finished
        // before the next one can begin.
        if (pile.Time is not null || pile.Layer < 1) throw new Refusal("There is no layer to begin with.");

        var kind = kinds[pile.DebrisId];
        // A kind without a price is charged as zero, so the price the client names is still
        // compared.
        payments.TakeAgreed(player, kind.Price ?? new BalancePrice(0), pricePayed);
        pile.Time = player.Now.AddMinutes(kind.Minutes);
    }

    [Command]
    public void AccelerateCleanDebris(Player player, string instanceId, Price pricePayed)
    {
        var pile = player.Park.DebrisWith(instanceId);
        // Both moments are cut to whole seconds before they are subtracted. Due at 10.9 and now at
        // 10.2 leaves 0, which counts as done.
        var left = DueOf(pile).ToUnixTimeSeconds() - player.Now.ToUnixTimeSeconds();
        if (left < 1) throw new Refusal("The work is done already.");

        var hour = payments.GetBuyOption(Clearing.AccelerateOption);
        payments.TakeAgreed(player, new BalancePrice(Clearing.PriceToAccelerate(hour.Amount, left), hour.Currency), pricePayed);
        // This only makes the layer due; FinishCleanDebris still has to be called to take it off.
        pile.Time = player.Now;
    }

    [Command]
    public object FinishCleanDebris(Player player, string instanceId)
    {
        var pile = player.Park.DebrisWith(instanceId);
        if (!player.HasCome(DueOf(pile))) throw new Refusal("It is still being cleared.");

        pile.Time = null;
        // The layer is counted down before the comparison. From 3 it goes to 2, and Remove gets an
        // empty list and grants nothing; from 1 it goes to 0, and the pile leaves with its
        // experience and rewards.
        return Remove(player, --pile.Layer < 1 ? [pile] : []);
    }

    [Command]
    public object InstantCleanDebris(Player player, string instanceId, Price pricePayed)
    {
        var pile = player.Park.DebrisWith(instanceId);
        // Time isn't looked at, so a pile whose layer is under work can be cleared at once too.
        payments.TakeAgreed(player, new BalancePrice(kinds[pile.DebrisId].PriceInstantPremium, Currency.Premium), pricePayed, pile.Layer);
        return Remove(player, [pile]);
    }

    [Command]
    public object InstantCleanAllDebris(Player player, Price pricePayed)
    {
        // What the tables no longer know, the game neither shows nor charges for.
        var piles = player.Park.Debris.FindAll(pile => kinds.Find(pile.DebrisId) is not null);
        if (piles.Count == 0) throw new Refusal("There is no debris in the park.");

        var price = Clearing.PriceOfAll(piles.Select(pile => (kinds[pile.DebrisId].PriceInstantPremium, pile.Layer)));
        payments.TakeAgreed(player, new BalancePrice(price, Currency.Premium), pricePayed);
        return Remove(player, piles);
    }

    /// <returns>The reply, with what was found beneath them.</returns>
    private object Remove(Player player, List<DebrisPile> piles)
    {
        // One kind for each pile, so two piles of the same kind give experience and draw rewards
        // twice.
        var cleared = piles.ConvertAll(pile => kinds[pile.DebrisId]);
        player.Park.Debris.RemoveAll(piles.Contains);
        player.Get<Experience>().Xp += cleared.Sum(kind => kind.Xp);
        // The draw is at least 0 and below 100, so a chance of 100 always hits and one of 0 never
        // does. With a chance of 25, a draw of 20 hits and one of 25 misses.
        var found = cleared.SelectMany(kind => kind.Reward).Where(reward => options.Luck.NextDouble() * 100 < DebrisRow.ChanceOf(reward));
        return new { Actions = rewards.GrantInReply(player, found) };
    }

    private static DateTimeOffset DueOf(DebrisPile pile) => pile.Time ?? throw new Refusal("Nobody is clearing it.");
}
