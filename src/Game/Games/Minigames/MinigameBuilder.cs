namespace Halvorn.Fennic.Games.Minigames;

/// <summary>Makes a new game of one kind.</summary>
public delegate IMinigame MinigameBuilder();
