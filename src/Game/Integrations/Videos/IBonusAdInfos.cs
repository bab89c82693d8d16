namespace Halvorn.Fennic.Integrations.Videos;

/// <summary>Counts the videos of a day that were watched for what a feature offers.</summary>
public interface IBonusAdInfos
{
    /// <summary>The player may watch one more.</summary>
    bool AdAvailable { get; }

    void VideoWatched();
}
