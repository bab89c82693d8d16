namespace Marvet.Services.Interruption;

/// <summary>A service that wants to know when the player turns to the game and away.</summary>
public interface IOnFocusListenerService
{
    /// <param name="expectedLength">Seconds, if one of the publisher's services caused it; 0 for unknown.</param>
    void OnFocus(bool focusState, float expectedLength);
}
