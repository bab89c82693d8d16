using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Economy.Prices;

namespace Halvorn.Fennic.Features.Debris;

/// <summary>The base of what is paid to set the time at which a layer of debris will be gone.</summary>
public abstract class DebrisTimeRequest(DebrisDataProvider debris, Func<IBasePrice> price) : BasePaymentRequest(price)
{
    private EpochTime? before, after;

    /// <summary>From the very second that the command tells the server.</summary>
    protected abstract long SecondsLeft { get; }

    protected DebrisDataProvider Debris => debris;

    protected override void ExecuteCommand()
    {
        base.ExecuteCommand();
        (before, after) = (debris.Data.Time, new EpochTime(EpochTime.NOW().ToLong() + SecondsLeft));
        SetTime(after);
    }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        base.AddTransferData(data);
        data.Add("instance_id", debris.Id);
    }

    /// <summary>Not if the player has gone on from there meanwhile.</summary>
    protected override bool RevertExecution()
    {
        if (debris.AwaitsReply || !ReferenceEquals(debris.Data.Time, after)) return false;

        SetTime(before);
        return true;
    }

    private void SetTime(EpochTime? time)
    {
        debris.Data.Time = time;
        debris.RefreshPins();
    }
}
