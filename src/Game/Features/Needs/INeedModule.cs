namespace Halvorn.Fennic.Features.Needs;

/// <summary>A module that watches one need of its entity.</summary>
public interface INeedModule
{
    NeedType NeedType { get; }

    /// <summary>It is waiting to be met.</summary>
    bool NeedActive { get; }

    /// <summary>The player has its panel open, so its pin stays away.</summary>
    bool IsHandlingNeed { get; set; }

    /// <summary>It has been met, and the wait begins anew.</summary>
    /// <param name="duration">Seconds; below 1 it is the longest that the animals' species know.</param>
    /// <param name="addedAnimalToSharedEnclosure">A longer wait that is running goes on.</param>
    void ResetNeed(int duration = -1, bool addedAnimalToSharedEnclosure = false);

    void UpdateSimulation();
}
