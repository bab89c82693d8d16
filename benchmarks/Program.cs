using BenchmarkDotNet.Running;
using Halvorn.Benchmarks;
using Halvorn.Benchmarks.Scene;

// "scene" draws a large park, and saves pictures under the name that may follow; "start" logs in; "batches" keeps the server busy. Anything
// else goes to the small benchmarks.
switch (args)
{
    case ["scene", .. var more]: SceneMeasurement.Run(more.FirstOrDefault()); break;
    case ["start"]: StartMeasurement.Run(); break;
    case ["batches"]: await BatchMeasurement.Run(); break;
    default: BenchmarkSwitcher.FromAssembly(typeof(Program).Assembly).Run(args); break;
}
