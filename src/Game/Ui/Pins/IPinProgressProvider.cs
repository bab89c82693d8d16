using Halvorn.Fennic.App.Timing;

namespace Halvorn.Fennic.Ui.Pins;

/// <summary>Tells a pin how far something has come.</summary>
public interface IPinProgressProvider
{
    int CurrentProgressAmount { get; }
    int MaxProgressAmount { get; }

    /// <summary>The pin moves to another amount.</summary>
    bool AnimateProgress { get; }

    /// <summary>When it will be done, if that is known.</summary>
    EpochTime? FinishTime { get; }
}
