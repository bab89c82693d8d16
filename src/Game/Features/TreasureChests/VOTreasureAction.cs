using Halvorn.Fennic.Progress.Actions;

namespace Halvorn.Fennic.Features.TreasureChests;

/// <summary>Something that may lie in a treasure chest.</summary>
public sealed class VOTreasureAction
{
    /// <summary>Its weight among the others.</summary>
    public float Chance { get; set; }

    public IAction? Action { get; set; }
}
