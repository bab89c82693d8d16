using Halvorn.Fennic.App.Timing;

namespace Halvorn.Fennic.Integrations.Videos;

/// <summary>Counts the daily videos, of which each brings a point.</summary>
public interface IUserAdInfos : IBonusAdInfos
{
    /// <summary>Earned and not yet redeemed.</summary>
    int VideoPoints { get; }

    /// <summary>When the oldest video stops counting.</summary>
    EpochTime NextAdTime { get; }
}
