namespace Halvorn.Fennic.App.Timing;

/// <summary>What this client knows of the server's time.</summary>
internal sealed class ServerClock
{
    /// <summary>How far this machine's clock is ahead.</summary>
    public TimeSpan Difference { get; set; }

    /// <summary>The last reading, in whole seconds.</summary>
    public EpochTime? Now { get; set; }
}
