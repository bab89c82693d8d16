namespace Halvorn.Fennic.App.Commands;

/// <summary>How soon a command has to reach the server.</summary>
public enum BatchType
{
    /// <summary>As soon as the server may be asked again.</summary>
    Instant = 0,

    /// <summary>With the next batch.</summary>
    Lazy = 1,
}
