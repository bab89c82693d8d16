namespace Halvorn.Fennic.App.Commands;

/// <summary>
/// A command that comes without the player's asking: something happens by itself, or he closes what the game has shown him. If the server
/// refuses it, nobody has done anything wrong, and at the next start it would come again. So its refusal doesn't end the run.
/// Where the player can also ask for the same, it counts as unasked.
/// </summary>
public interface IUnasked;
