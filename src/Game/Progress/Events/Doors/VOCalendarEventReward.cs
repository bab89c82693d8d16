using Halvorn.Fennic.Progress.Actions;

namespace Halvorn.Fennic.Progress.Events.Doors;

/// <summary>What is behind a door.</summary>
public sealed class VOCalendarEventReward
{
    public IAction Action { get; set; } = null!;

    /// <summary>The first is 1.</summary>
    public int Day { get; set; }
}
