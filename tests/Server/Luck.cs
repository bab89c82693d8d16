namespace Halvorn.Tests.Server;

/// <summary>Where the chances of each test begin, so that a failure can be repeated. FENNIC_SEED tries all tests with other luck.</summary>
internal static class Luck
{
    public static int Seed { get; } = int.TryParse(Environment.GetEnvironmentVariable("FENNIC_SEED"), out var seed) ? seed : 1;
}
