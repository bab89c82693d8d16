/*
 * Runs the game server by itself from a terminal: the arguments become a ServerOptions, and the
 * server starts with them, prints its address and works until a signal ends it. Parse throws a
 * FormatException for what it cannot read, and Main answers that with the help text. The exit code
 * is 0 after a normal end, 1 for a start failure that is put into words and 2 for wrong arguments.
 */
using System.Net.Sockets;

namespace Halvorn.Fennic.Server;

/// <summary>The server run alone, for several clients.</summary>
internal static class Program
{
    private const string Help = """
        Fennic's server, for several players on this computer.

          --port NUMBER          answers there; otherwise at 5080
          --data FOLDER          keeps all zoos in this folder; otherwise where a game without --server has its own
          --achievements false   has no achievements
          --maintenance          begins in maintenance
          --developer            answers cheats
          --help                 shows this
        """;

    private static async Task<int> Main(string[] arguments)
    {
        ServerOptions options;
        try { options = Parse(arguments); }
        catch (FormatException)
        {
            Console.WriteLine(Help);
            // Parse has no case for --help, so it arrives here like a mistyped option and differs
            // only in the exit code.
            return arguments.Contains("--help") ? 0 : 2;
        }
        try
        {
            await using var server = LocalServer.Start(options);
            // With --port 0 the system picks the port, so only the bound address tells it.
            Console.WriteLine($"Fennic's server answers at {server.Address}");
            // The signal is cancelled, so the process lives on while leaving this block disposes
            // the server.
            await server.WaitForEnd();
            return 0;
        }
        catch (Exception error) when (StartFailure.Of(error, "EN", options) is { } failure)
        {
            Console.Error.WriteLine($"{failure.Text}\n{options.DataFolder}");
            return 1;
        }
        catch (SocketException error) when (error.SocketErrorCode is SocketError.AddressAlreadyInUse)
        {
            Console.Error.WriteLine($"Something else answers at port {options.Port} already. Please choose another one with --port.");
            return 1;
        }
    }

    /// <summary>
    /// The rest is parsed first and the front option laid over it, so the first of a repeated
    /// option wins: "--port 81 --port 82" gives 81. Port 70000 does not fit a ushort and falls
    /// through to the exception.
    /// </summary>
    private static ServerOptions Parse(ReadOnlySpan<string> arguments) => arguments switch
    {
        [] => new()
        {
            Port = 5080,
            DataFolder = Path.Combine(
                Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify),
                "Fennic", "server"),
        },
        ["--port", var port, .. var rest] when ushort.TryParse(port, out var number) => Parse(rest) with { Port = number },
        ["--data", not "" and var folder, .. var rest] => Parse(rest) with { DataFolder = Path.GetFullPath(folder) },
        ["--achievements", var has, .. var rest] when bool.TryParse(has, out var some) => Parse(rest) with { Achievements = some },
        ["--maintenance", .. var rest] => Parse(rest) with { Maintenance = true },
        ["--developer", .. var rest] => Parse(rest) with { Developer = true },
        _ => throw new FormatException(),
    };
}
