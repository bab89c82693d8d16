/*
 * Sells the rest of a chest's filling time for premium currency. Executing it moves the last
 * opening back and sets the count to 0, then lets the chest renew its pins. The former pair of
 * values is kept, so that a revert can put both back.
 */
using Halvorn.Fennic.App.Constants;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.TreasureChests;

namespace Halvorn.Fennic.Features.TreasureChests;

/// <summary>The player pays for his treasure chest to be full at once. From then on it fills as fast as the first time.</summary>
public sealed class ResetTreasureChestTimerRequest(TreasureChestModule chest) : BasePaymentRequest(() => PriceFor(chest))
{
    /// <summary>
    /// Both are filled by ExecuteCommand and read only by RevertExecution.
    /// </summary>
    private (EpochTime? Last, int Opened) before;
    private EpochTime? after;

    public override string CommandName => "resetChestTimer";

    /// <summary>
    /// The chest may have been put away, or have filled by itself, since the request was made.
    /// </summary>
    protected override bool IsStillPossible => chest is { Owner: not null, IsFull: false };

    protected override void ExecuteCommand()
    {
        base.ExecuteCommand();
        var data = chest.Building.Data;
        before = (data.LastTreasureChestOpened, data.TreasureChestsOpened);
        after = new(chest.Template!.Times.OpenedBeforeReset(EpochTime.NOW().ToLong()));
        (data.LastTreasureChestOpened, data.TreasureChestsOpened) = (after, 0);
        chest.UpdateSimulation();
    }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        base.AddTransferData(data);
        data.Add("instance_id", chest.Building.Id);
    }

    /// <summary>Not if the player has opened it meanwhile.</summary>
    protected override bool RevertExecution()
    {
        var data = chest.Building.Data;
        // Compared by identity: an opening stores another time object, and that must not be
        // overwritten with the older values.
        if (!ReferenceEquals(data.LastTreasureChestOpened, after)) return false;
        (data.LastTreasureChestOpened, data.TreasureChestsOpened) = before;
        return true;
    }

    /// <summary>
    /// Handed to the base as a function, so the price follows the seconds left when it is called;
    /// without a known time it reckons with 0.
    /// </summary>
    private static VOPrice PriceFor(TreasureChestModule chest) =>
        new(ChestTimes.PriceToReset(chest.NextCollectTime?.GetRemainingSeconds() ?? 0, Const.Number), Currency.Premium);
}
