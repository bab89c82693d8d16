namespace Halvorn.Fennic.Integrations.Rating;

/// <summary>Asks the player what he thinks of the game.</summary>
public interface IRatingManager
{
    /// <summary>Unless he has said that he doesn't want to be asked again.</summary>
    void Show();
}
