using Halvorn.Engine.Device;
using Halvorn.Engine.Hosting;
using Halvorn.Engine.Logging;
using Halvorn.Engine.Windowing;
using Halvorn.Fennic.App;
using Halvorn.Fennic.Desktop;
using Halvorn.Fennic.Server;

if (Options.Read(args) is not { } options) return 2;
Log.Received += static entry =>
{
    if (entry.Type != LogType.Log) Console.Error.WriteLine($"{entry.Type}: {entry.Text}\n{entry.Trace}".TrimEnd());
};
try
{
    using var host = new Host("Fennic");
    var folders = host.World.System<Folders>();
    folders.Data = options.DataFolder ?? folders.Data;
    // Without another address, the player has a server of his own.
    await using var server = options.Server is null
        ? LocalServer.Start(new() { DataFolder = Path.Combine(folders.Data, "server"), Developer = options.Developer })
        : null;
    FennicGame.Open(host.World, options.Server ?? server!.Address);
    return host.Run();
}
catch (WindowException error)
{
    Console.Error.WriteLine($"Fennic can't start. {error.Message}");
    return 1;
}
