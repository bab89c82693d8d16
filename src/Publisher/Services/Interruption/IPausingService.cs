namespace Marvet.Services.Interruption;

/// <summary>A service that covers the game for a while, with a video for example.</summary>
public interface IPausingService
{
    /// <summary>It does so now.</summary>
    bool SyntheticPause { get; }

    /// <summary>Seconds that it is expected to take.</summary>
    float SyntheticPauseLength { get; }
}
