namespace Halvorn.Fennic.Server.Features.Breeding;

/// <summary>
/// How the dice will fall for each pair in the nursery. They are cast when it starts, so that nobody can have them cast again, and the
/// game never sees them.
/// </summary>
[Document("BreedingDice")]
internal sealed class BreedingDice
{
    /// <summary>By slot.</summary>
    public Dictionary<string, int> Seeds { get; set; } = [];
}
