using Halvorn.Fennic.Progress.Actions;

namespace Halvorn.Fennic.Features.Debris;

/// <summary>Something that may be found beneath debris.</summary>
public sealed class VODebrisReward
{
    /// <summary>In percent.</summary>
    public float Chance { get; set; }

    public IAction? Action { get; set; }
}
