namespace Halvorn.Fennic.Games.Minigames;

/// <summary>A job of a little game is done.</summary>
/// <param name="finished">It was the last one.</param>
public delegate void MinigameProgressChanged(bool finished);
