using System.Globalization;
using BenchmarkDotNet.Running;
using Halvorn.Benchmarks;
using Halvorn.Benchmarks.Park;
using Halvorn.Benchmarks.Scene;
using Halvorn.Engine.Logging;

// An error ends the session, and what is measured after it is an empty screen.
Log.Received += static entry =>
{
    if (entry.Type is LogType.Error or LogType.Exception) Console.Error.WriteLine(entry);
};

// "grown" plays in a park that has grown for months, and tells how fluent that is; for two hours, or as many as follow.
// "grown start" only enters that park, several times, and tells what the player waits for.
// "scene" draws a large park, and saves pictures under the name that may follow; "tools" drags things, lays paths, paints and bulldozes.
// "start" logs in; "batches" keeps the server busy; "guilds" fills it with a thousand of them.
// "counters" changes one while achievements and tasks listen; "pointer" looks for what lies under it.
// Anything else goes to the small benchmarks.
switch (args)
{
    case ["scene", .. var more]: SceneMeasurement.Run(more.FirstOrDefault()); break;
    case ["grown", "start"]: GrownMeasurement.Start(); break;
    case ["grown", "fill", var folder]: GrownMeasurement.Fill(folder); break;
    case ["grown", "enter", var folder]: GrownMeasurement.Enter(folder); break;
    case ["grown", "play", var folder, var hours]: GrownMeasurement.Play(folder, double.Parse(hours, CultureInfo.InvariantCulture)); break;
    case ["grown", .. var hours]: GrownMeasurement.Run(hours.FirstOrDefault() ?? "2"); break;
    case ["tools"]: ParkMeasurement.Run(3000, static game => $"{ToolUse.Measure(game)}\n{Carrying.Measure(game)}"); break;
    case ["counters"]: ParkMeasurement.Run(300, static _ => Counting.Measure(), achievements: true); break;
    case ["pointer"]: ParkMeasurement.Run(3000, static _ => Pointing.Measure()); break;
    case ["start"]: StartMeasurement.Run(); break;
    case ["guilds"]: await GuildMeasurement.Run(); break;
    case ["batches"]: await BatchMeasurement.Run(); break;
    default: BenchmarkSwitcher.FromAssembly(typeof(Program).Assembly).Run(args); break;
}
