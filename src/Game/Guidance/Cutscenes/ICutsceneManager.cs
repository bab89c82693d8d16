namespace Halvorn.Fennic.Guidance.Cutscenes;

/// <summary>Plays the scripted scenes that a <see cref="StartCutsceneMessage"/> asks for, one at a time.</summary>
public interface ICutsceneManager
{
    bool IsCutscenePlaying { get; }

    /// <summary>True from its beginning on: who quits in the middle of it doesn't miss what waits for it.</summary>
    bool IsCutsceneFinished(string name);

    void AddFinishedCutscene(string name);
}
