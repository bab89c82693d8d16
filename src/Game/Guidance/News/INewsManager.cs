namespace Halvorn.Fennic.Guidance.News;

/// <summary>Tells the player what has happened while he was away.</summary>
public interface INewsManager
{
    /// <summary>It stays open even if there is nothing to tell.</summary>
    void ShowWindow();

    /// <summary>A line of the window has led to another one. The rest of them come back when that closes.</summary>
    /// <param name="ofPark">They are only of the park in which the player has arrived.</param>
    void ReturnLater(bool ofPark);

    /// <summary>They haven't come back yet. Whatever else comes by itself lets the player read them first.</summary>
    bool Returns { get; }

    /// <summary>Whether the player hasn't been told yet what has happened in a park. Now he is.</summary>
    bool TellsFirst(string park);
}
