/*
 * Takes fuel for clearing away or moving many things at once, then leaves the work to the kinds
 * that own those things. Both commands must go through Refuel first, because it refuses by
 * throwing and so ends the command before a tile or decoration is touched. The fuel follows from
 * the number of things, not from what they are.
 */
using Halvorn.Fennic.Rules.Bulldozer;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.Unlocking;
using Halvorn.Fennic.Server.Features.Constants;
using Halvorn.Fennic.Server.Features.Decorations;
using Halvorn.Fennic.Server.Features.Economy;
using Halvorn.Fennic.Server.Features.Grounds;
using Halvorn.Fennic.Server.Features.Parks;
using Halvorn.Fennic.Server.Features.Unlocking;

namespace Halvorn.Fennic.Server.Features.Bulldozer;

/// <summary>Moves many things at once or takes them away, for fuel: all of them, or none.</summary>
internal sealed class Bulldozers(
    DecorationKind decorations, GroundKind grounds, Payments payments, GameConstants constants, Unlocks unlocks) : IFeature
{
    /// <param name="decoList">For each decoration the stack that takes it.</param>
    /// <param name="groundList">The same for tiles of paths.</param>
    [Command]
    public void RemoveMultiple(Player player, Dictionary<string, string> decoList, Dictionary<string, string> groundList, Price pricePayed)
    {
        // Paths and decorations share one limit and one price: 4 tiles and 3 decorations are
        // charged as 7 things.
        Refuel(player, decoList.Count + groundList.Count, pricePayed);
        grounds.RemoveGround(player, groundList);
        decorations.RemoveDecoration(player, decoList);
    }

    [Command]
    public void MoveMultiple(Player player, Move[] decoList, Price pricePayed)
    {
        Refuel(player, decoList.Length, pricePayed);
        decorations.MoveTogether(player, decoList);
    }

    private void Refuel(Player player, int things, Price shown)
    {
        unlocks.Require(player, UnlockableFeature.Bulldozer);
        if (!Bulldozing.WorksIn(player.Park.State.Type)) throw new Refusal("The bulldozer can't come into this park.");
        // An empty request is refused as well. The limit itself is still allowed, and a fraction
        // in the constant is cut off.
        if (things == 0 || things > (int)constants[Bulldozing.LimitConstant])
            throw new Refusal($"The bulldozer can't take {things} things.");

        // The price is worked out here from the count, and the one the player was shown goes along
        // beside it.
        payments.TakeAgreed(player, new BalancePrice(Bulldozing.FuelFor(things), Currency.Fuel), shown);
    }
}
