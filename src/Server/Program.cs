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
        if (arguments.Contains("--help"))
        {
            Console.WriteLine(Help);
            return 0;
        }
        var settings = new ConfigurationBuilder().AddCommandLine(arguments.Select(argument => argument switch
        {
            "--developer" or "--maintenance" => $"{argument}=true",
            _ => argument,
        }).ToArray()).Build();
        var options = new ServerOptions
        {
            Port = settings.GetValue("port", 5080),
            DataFolder = settings["data"]
                ?? Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData), "Fennic", "server"),
            Developer = settings.GetValue<bool>("developer"),
            Maintenance = settings.GetValue<bool>("maintenance"),
            Achievements = settings.GetValue("achievements", true),
        };
        try
        {
            await using var server = LocalServer.Start(options);
            Console.WriteLine($"Fennic's server answers at {server.Address}");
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
}
