using Halvorn.Fennic.Features.Enclosures.Objects;

namespace Halvorn.Fennic.Features.Needs;

/// <summary>A bucket of one sort of food.</summary>
public class FeedingBucket : NeedDragContainer
{
    /// <summary>It is meant for the trough, not for the animals themselves.</summary>
    public bool IsTrough { get; set; }

    public FeedingTroughModule? Trough { get; set; }
}
