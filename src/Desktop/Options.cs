using Halvorn.Fennic.Debug.Screenshots;

namespace Halvorn.Fennic.Desktop;

/// <summary>What stands behind the command that starts the game.</summary>
internal sealed record Options
{
    private const string Help = """
        Fennic, a zoo of one's own.

          --server ADDRESS   plays on a server that runs already, such as http://127.0.0.1:5080
          --data FOLDER      keeps everything in this folder
          --developer        has tools for testers: F1 opens them. The game's own server answers cheats
          --login            the same, and asks whose zoo it is to open
          -uiTest FOLDER     leaves a picture of every window and popup there, and ends
          --help             shows this

        A link such as fennic://recruit_friend/ID opens in the game, also if it runs already.
        """;

    /// <summary>None to start one.</summary>
    public Uri? Server { get; private init; }

    /// <summary>None for the usual one.</summary>
    public string? DataFolder { get; private init; }

    /// <summary>The game has tools for testers, and its own server does what they ask for.</summary>
    public bool Developer { get; private init; }

    /// <summary>Testers log in as whom they like.</summary>
    public bool Login { get; private init; }

    /// <summary>The game reads the rest of it from the command line itself.</summary>
    public bool UiTest { get; private init; }

    /// <summary>What the player has followed into the game, if anything.</summary>
    public string? Link { get; private init; }

    /// <returns>None if there is nothing to start; the player has been told why.</returns>
    public static Options? Read(string[] arguments)
    {
        try { return Parse(arguments); }
        catch (FormatException)
        {
            Console.WriteLine(Help);
            return null;
        }
    }

    private static Options Parse(ReadOnlySpan<string> arguments) => arguments switch
    {
        [] => new(),
        ["--server", var address, .. var rest]
            when Uri.TryCreate(address, UriKind.Absolute, out var server) && server.Scheme is "http" or "https" =>
            Parse(rest) with { Server = server },
        ["--data", var folder, .. var rest] => Parse(rest) with { DataFolder = Path.GetFullPath(folder) },
        ["--developer", .. var rest] => Parse(rest) with { Developer = true },
        ["--login", .. var rest] => Parse(rest) with { Login = true, Developer = true },
        [PlayerCommandLineParams.UiTest, .. var rest] => Parse(rest.IsEmpty ? [] : rest[1..]) with { UiTest = true, Developer = true },
        [var link, .. var rest] when link.Contains("://", StringComparison.Ordinal) => Parse(rest) with { Link = link },
        _ => throw new FormatException(),
    };
}
