namespace Halvorn.Fennic.Integrations.Videos.Ads;

/// <summary>When an ad is loaded before anybody asks for it.</summary>
[Flags]
public enum PreloadStrategy
{
    None = 0,
    OnInitialize = 1,
    AfterAd = 2,
    AfterFailedLoad = 4,
    Always = -1,
}
