namespace Halvorn.Fennic.Integrations.Videos.Ads;

/// <summary>How far the next ad is.</summary>
public enum PreloadStatus
{
    NotLoaded = 0,
    Loading = 1,
    Loaded = 2,
}
