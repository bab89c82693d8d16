namespace Halvorn.Fennic.Integrations.Videos.Films;

/// <summary>What is to go wrong with each video, for those who want to see how the game takes it.</summary>
public enum CinemaFailure
{
    None,
    Load,
    Show,
}
