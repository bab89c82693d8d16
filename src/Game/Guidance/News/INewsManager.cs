namespace Halvorn.Fennic.Guidance.News;

/// <summary>Tells the player what has happened while he was away.</summary>
public interface INewsManager
{
    /// <summary>It stays open even if there is nothing to tell.</summary>
    void ShowWindow();
}
