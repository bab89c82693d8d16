namespace Halvorn.Fennic.Server.Storage;

/// <summary>What a document is found by. It is written with the document.</summary>
/// <param name="Score">By which it has its rank.</param>
/// <param name="Name">Any part of it finds the document, in any letter case.</param>
/// <param name="Language">In upper case.</param>
/// <param name="Places">How many more it has room for.</param>
/// <param name="IsOpen">Somebody is looked for.</param>
internal sealed record Listing(long Score, string Name = "", string Language = "", int Places = 0, bool IsOpen = true)
{
    /// <summary>The database itself knows only the letters of English.</summary>
    public static string Fold(string text) => text.ToLowerInvariant();
}
