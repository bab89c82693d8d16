using Halvorn.Engine.Hosting;
using Halvorn.Engine.Windowing;

try
{
    using var host = new Host("Fennic");
    return host.Run();
}
catch (WindowException error)
{
    Console.Error.WriteLine($"Fennic can't start. {error.Message}");
    return 1;
}
