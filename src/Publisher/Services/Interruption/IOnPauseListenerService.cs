namespace Marvet.Services.Interruption;

/// <summary>A service that wants to know when the game halts and goes on.</summary>
public interface IOnPauseListenerService
{
    /// <param name="expectedLength">Seconds, if one of the publisher's services caused it; 0 for unknown.</param>
    void OnPause(bool pauseState, float expectedLength);
}
