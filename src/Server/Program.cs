namespace Halvorn.Fennic.Server;

/// <summary>The server run alone, for several clients: --port 5080 --data FOLDER --developer --maintenance.</summary>
internal static class Program
{
    private static async Task Main(string[] arguments)
    {
        var settings = new ConfigurationBuilder().AddCommandLine(arguments.Select(argument => argument switch
        {
            "--developer" or "--maintenance" => $"{argument}=true",
            _ => argument,
        }).ToArray()).Build();
        await using var server = LocalServer.Start(new ServerOptions
        {
            Port = settings.GetValue("port", 5080),
            DataFolder = settings["data"]
                ?? Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData), "Fennic", "server"),
            Developer = settings.GetValue<bool>("developer"),
            Maintenance = settings.GetValue<bool>("maintenance"),
        });
        Console.WriteLine($"Fennic's server answers at {server.Endpoint}");
        await server.WaitForEnd();
    }
}
