namespace Halvorn.Fennic.Input.Placing;

/// <summary>Hears whether something is to stay where the player has put it.</summary>
public delegate void PlacementConfirmed(bool confirmed);
