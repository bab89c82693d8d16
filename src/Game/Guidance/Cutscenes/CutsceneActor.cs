namespace Halvorn.Fennic.Guidance.Cutscenes;

/// <summary>The roles in a cutscene that somebody from the park can play.</summary>
public enum CutsceneActor { Player, Actor1 }
