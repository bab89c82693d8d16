namespace Halvorn.Fennic.Rules.Modifiers;

/// <summary>An event gives more experience for looking after animals. What it does not name, it does not ask for.</summary>
/// <param name="Percent">Of the usual: 150 is half as much again.</param>
/// <param name="OfGuild">The player's guild runs the event.</param>
public sealed record NeedXpBonus(
    int Percent, string? Need = null, IReadOnlyList<string>? Species = null, string? EnclosureType = null, bool OfGuild = false) : Modifier
{
    /// <param name="enclosureType">Where the species lives; in the Animal Hospital that is "rehab" for all.</param>
    public bool Applies(string need, string species, string enclosureType) =>
        Covers(Need, need) && Species?.Contains(species) != false && Covers(EnclosureType, enclosureType);
}
