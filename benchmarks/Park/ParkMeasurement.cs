using Halvorn.Fennic.Park.Loading;

namespace Halvorn.Benchmarks.Park;

/// <summary>Measures something in a park with many things, in which nobody lives.</summary>
internal static class ParkMeasurement
{
    /// <param name="things">How many stand in the park.</param>
    /// <param name="measure">Tells about the running game.</param>
    /// <param name="achievements">Tasks and achievements listen to what happens.</param>
    public static void Run(int things, Func<RunningGame, string> measure, bool achievements = false)
    {
        var folder = RunningGame.Prepare(content =>
        {
            ToolUse.Prepare(content);
            LargePlan.Write(Path.Combine(content, "parks", "park_main.txt"), things);
        });
        try
        {
            using var game = new RunningGame(folder, achievements);
            game.Await<CompleteParkHandledMessage>();
            game.Wait(1);
            Console.WriteLine(measure(game));
        }
        finally { Directory.Delete(folder, recursive: true); }
    }
}
