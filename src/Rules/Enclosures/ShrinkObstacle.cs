namespace Halvorn.Fennic.Rules.Enclosures;

/// <summary>Why an enclosure can't give up an extension.</summary>
public enum ShrinkObstacle
{
    None,

    /// <summary>It has none.</summary>
    MinSize,
    Animals,
    Decorations,
}
