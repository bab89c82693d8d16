namespace Halvorn.Fennic.Games.Minigames.CatchAnimals;

/// <summary>A kind of animals that may run away.</summary>
/// <param name="Name">The definition of one.</param>
/// <param name="Sound">What it says when it is caught.</param>
/// <param name="Amount">How many run away at once.</param>
public readonly record struct CatchAnimalConfig(string Name, string Sound, int Amount);
