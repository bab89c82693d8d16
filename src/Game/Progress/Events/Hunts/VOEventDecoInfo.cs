using Halvorn.Fennic.Rules.Economy;

namespace Halvorn.Fennic.Progress.Events.Hunts;

/// <summary>The event that a decoration belongs to, and how much of its currency it drops.</summary>
public sealed class VOEventDecoInfo
{
    public string EventId { get; set; } = "";
    public uint DropAmount { get; set; }

    /// <summary>Seconds from one drop to the next.</summary>
    public uint DropDuration { get; set; }

    /// <summary>What it costs to let an empty one drop again.</summary>
    public uint Price { get; set; }

    public Currency Currency { get; set; }
}
