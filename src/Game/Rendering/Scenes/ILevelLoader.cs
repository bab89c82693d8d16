namespace Halvorn.Fennic.Rendering.Scenes;

/// <summary>Holds the one scene that surrounds the park.</summary>
public interface ILevelLoader
{
    /// <summary>A scene that is there already stays.</summary>
    void LoadScene(string scene);

    void Clear();
}
