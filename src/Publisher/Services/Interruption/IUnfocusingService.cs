namespace Marvet.Services.Interruption;

/// <summary>A service that takes the focus from the game for a while.</summary>
public interface IUnfocusingService
{
    /// <summary>It does so now.</summary>
    bool SyntheticUnfocus { get; }

    /// <summary>Seconds that it is expected to take.</summary>
    float SyntheticUnfocusLength { get; }
}
