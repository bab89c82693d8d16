namespace Halvorn.Fennic.Server;

/// <summary>Why the game doesn't start, in the player's words and language. It needs no server that runs.</summary>
public sealed record StartFailure(string Title, string Text)
{
    /// <returns>None unless it is about the data folder: full, forbidden, or in the hands of another game.</returns>
    public static StartFailure? Of(Exception error, string language, ServerOptions options)
    {
        if ((Disk.IsTaken(error) ? "error_already_running" : Disk.TroubleOf(error)) is not { } key) return null;
        return new(Texts.OfFile(options, "error_start_title", language), Texts.OfFile(options, key, language));
    }
}
