namespace Halvorn.Fennic.Server;

/// <summary>The server run alone, for several clients: --port 5080 --data FOLDER --developer --maintenance --achievements false.</summary>
internal static class Program
{
    private static async Task<int> Main(string[] arguments)
    {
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
            Console.WriteLine($"Fennic's server answers at {server.Endpoint}");
            await server.WaitForEnd();
            return 0;
        }
        catch (Exception error) when (StartFailure.Of(error, "EN", options) is { } failure)
        {
            Console.Error.WriteLine($"{failure.Text}\n{options.DataFolder}");
            return 1;
        }
    }
}
