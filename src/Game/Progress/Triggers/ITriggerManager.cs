namespace Halvorn.Fennic.Progress.Triggers;

/// <summary>Watches the triggers that the player has still before him, and executes each when its time has come.</summary>
public interface ITriggerManager
{
    /// <summary>None unless it is being watched.</summary>
    VOTrigger? GetTriggerById(string id);

    /// <summary>It will never be executed. Without one that is being watched, nothing happens.</summary>
    void RemoveTrigger(VOTrigger? trigger);

    /// <summary>All of them, also the executed and the removed.</summary>
    IEnumerable<VOTrigger> GetTriggers();
}
