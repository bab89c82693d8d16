/*
 * Clears one or more piles for a single payment, and leaves them standing until the reply.
 * ExecuteCommand blocks them through AwaitsReply, RevertExecution lifts that block, and
 * OnPurchasePerformed removes them and hands out finds and experience.
 */
using System.Numerics;
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Economy.Prices;

namespace Halvorn.Fennic.Features.Debris;

/// <summary>The base of what is paid to have debris gone with all its layers. It goes when the server has agreed.</summary>
public abstract class InstantCleanRequest : BasePaymentRequest
{
    protected InstantCleanRequest(IReadOnlyList<DebrisDataProvider> piles, IBasePrice price, long amount = 1) : base(price, amount) =>
        (Piles, BatchCategory) = (piles, BatchType.Instant);

    protected IReadOnlyList<DebrisDataProvider> Piles { get; }

    /// <summary>Where the experience flies from.</summary>
    protected abstract Vector3 XpPosition { get; }

    /// <summary>
    /// One pile that is gone or awaits a reply rules out the whole request.
    /// </summary>
    protected override bool IsStillPossible => Piles.All(static debris => debris.IsAtHand);

    protected override void ExecuteCommand()
    {
        base.ExecuteCommand();
        foreach (var debris in Piles) debris.AwaitsReply = true;
    }

    protected override bool RevertExecution()
    {
        foreach (var debris in Piles) debris.AwaitsReply = false;
        return true;
    }

    protected override void OnPurchasePerformed(PaymentResponse response)
    {
        if (response.Result != 0) return;

        foreach (var debris in Piles) debris.Remove();
        // Each middle is repeated once per layer: piles A with 2 layers and B with 1 give A, A, B
        // as the places of the first three finds. Remove leaves Layer and Middle unchanged, so
        // both can still be read here.
        DebrisFinds.Grant(response.Data, [.. Piles.SelectMany(static debris => Enumerable.Repeat(debris.Middle, debris.Data.Layer))]);
        UserLevelProvider.GrantXp(Piles.Sum(static debris => debris.Template.Xp), XpPosition);
    }
}
