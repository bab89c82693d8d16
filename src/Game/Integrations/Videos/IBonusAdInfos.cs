namespace Halvorn.Fennic.Integrations.Videos;

/// <summary>Counts the videos of the last 24 hours against an allowance.</summary>
public interface IBonusAdInfos
{
    event Action? EventVideosChanged;

    int VideosLeft { get; }
    int MaxVideos { get; }

    /// <summary>The player may watch one more.</summary>
    bool AdAvailable { get; }

    void VideoWatched();
}
