namespace Halvorn.Fennic.Games.Minigames;

/// <summary>The little games with which the player helps in a friend's park.</summary>
public enum MinigameType
{
    Balloons = 0,
    HuntCrows = 1,
    CatchAnimals = 2,
    PetAnimals = 3,
    FeedAnimals = 4,
}
