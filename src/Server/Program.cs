namespace Halvorn.Fennic.Server;

/// <summary>The server run alone, for several clients.</summary>
internal static class Program
{
    private static void Main(string[] arguments) => WebApplication.CreateBuilder(arguments).Build().Run();
}
