using System.Collections;

namespace Halvorn.Fennic.Rendering.Scenes;

/// <summary>Holds the one scene that surrounds the park.</summary>
public interface ILevelLoader
{
    /// <summary>Builds a scene, which is held from the end of the frame on. Only <see cref="LoadScene"/> makes room for it.</summary>
    IEnumerator Load(string level);

    /// <summary>Drops the scenes that aren't held yet.</summary>
    void UnloadLoadingScenes();

    /// <summary>A scene that is there already stays.</summary>
    void LoadScene(string scene);

    /// <summary>Drops the scenes that are held.</summary>
    void Clear();
}
