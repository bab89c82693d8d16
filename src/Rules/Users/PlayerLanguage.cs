namespace Halvorn.Fennic.Rules.Users;

/// <summary>In which language a player meets the game.</summary>
public static class PlayerLanguage
{
    private const string English = "EN";

    /// <summary>His own if the game has it, otherwise English: so all that he reads is of one piece.</summary>
    /// <param name="own">The code of what he has chosen, or of what his machine speaks.</param>
    /// <param name="known">The codes of the languages that the game has.</param>
    public static string Of(string own, IEnumerable<string> known) =>
        known.Contains(own, StringComparer.OrdinalIgnoreCase) ? own.ToUpperInvariant() : English;
}
