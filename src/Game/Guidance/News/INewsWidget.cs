namespace Halvorn.Fennic.Guidance.News;

/// <summary>Tells of one kind of news in the news window.</summary>
public interface INewsWidget
{
    /// <summary>How many things it tells now.</summary>
    int DisplayedItems { get; }

    /// <summary>It tells of the park on the screen. What the others tell, the player has seen when he came home.</summary>
    bool IsAboutPark => false;

    /// <summary>Asks its services again, and shows or hides itself.</summary>
    void CheckForNews();
}
