namespace Halvorn.Fennic.Guidance.Cutscenes;

/// <summary>Plays the little films of the story.</summary>
public interface ICutsceneManager
{
    bool IsCutsceneFinished(string name);
}
