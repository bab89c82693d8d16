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

// "scene" draws a large park, and saves pictures under the name that may follow; "park" loads one with 3000 things, or as many as follow;
// "tools" lays paths, paints and bulldozes there; "start" logs in; "batches" keeps the server busy.
// "guilds" fills it with a thousand of them.
// "visitors" watches 200 of them and "animals" 150, for two hours or as many as follow.
// "absence" lets 30 people work for a day while the player is away.
// "counters" changes one while achievements and tasks listen; "map" opens the map of the park.
// Anything else goes to the small benchmarks.
switch (args)
{
    case ["scene", .. var more]: SceneMeasurement.Run(more.FirstOrDefault()); break;
    case ["park", .. var count]: ParkMeasurement.Run(int.Parse(count.FirstOrDefault() ?? "3000", CultureInfo.InvariantCulture)); break;
    case ["tools"]: ParkMeasurement.Run(3000, ToolUse.Measure, ToolUse.Prepare); break;
    case ["visitors", .. var hours]: Crowd.Run(double.Parse(hours.FirstOrDefault() ?? "2", CultureInfo.InvariantCulture)); break;
    case ["animals", .. var hours]: Menagerie.Run(double.Parse(hours.FirstOrDefault() ?? "2", CultureInfo.InvariantCulture)); break;
    case ["absence"]: Absences.Run(); break;
    case ["counters"]: ParkMeasurement.Run(300, static (_, _) => Counting.Measure(), achievements: true); break;
    case ["map"]: ParkMeasurement.Run(3000, static (host, _) => Mapping.Measure(host)); break;
    case ["start"]: StartMeasurement.Run(); break;
    case ["guilds"]: await GuildMeasurement.Run(); break;
    case ["batches"]: await BatchMeasurement.Run(); break;
    default: BenchmarkSwitcher.FromAssembly(typeof(Program).Assembly).Run(args); break;
}
