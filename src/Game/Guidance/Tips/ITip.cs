using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Timing;

namespace Halvorn.Fennic.Guidance.Tips;

/// <summary>A short explanation of one or more pages.</summary>
public interface ITip
{
    MongoId Id { get; }
    IReadOnlyList<VOTipStep> Steps { get; }
    string Name { get; }
    TipCategory Category { get; }
    TipType Type { get; }

    /// <summary>The window of tips doesn't list it before.</summary>
    EpochTime? Time { get; }
}
