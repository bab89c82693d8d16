/*
 * Carries progress as plain settable values; nothing here computes them or tells a pin that they
 * changed.
 */
using Halvorn.Fennic.App.Timing;

namespace Halvorn.Fennic.Ui.Pins;

/// <inheritdoc cref="IPinProgressProvider"/>
public sealed class PinProgressData : IPinProgressProvider
{
    public int CurrentProgressAmount { get; set; }
    public int MaxProgressAmount { get; set; }
    public bool AnimateProgress { get; set; }
    public EpochTime? FinishTime { get; set; }
}
