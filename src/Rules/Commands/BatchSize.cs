namespace Halvorn.Fennic.Rules.Commands;

/// <summary>How much the game may tell the server at once.</summary>
public static class BatchSize
{
    /// <summary>In commands. While the server carries them out, nobody else is answered.</summary>
    public const int Most = 2000;
}
