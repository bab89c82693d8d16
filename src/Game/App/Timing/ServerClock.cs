namespace Halvorn.Fennic.App.Timing;

/// <summary>What this client knows of the server's time.</summary>
internal sealed class ServerClock
{
    /// <summary>How far this machine's clock is ahead.</summary>
    public TimeSpan Difference
    {
        get;
        set
        {
            (field, Now) = (value, null);
            Measured++;
        }
    }

    /// <summary>Counts how often the difference was measured. What was past before need not be so by the better clock.</summary>
    public int Measured { get; private set; } = 1;

    /// <summary>The last reading, in whole seconds.</summary>
    public EpochTime? Now { get; set; }
}
