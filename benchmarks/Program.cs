using BenchmarkDotNet.Running;
using Halvorn.Benchmarks.Scene;

// "scene" draws a large park, and saves pictures under the name that may follow; anything else goes to the small benchmarks.
if (args is ["scene", .. var more]) SceneMeasurement.Run(more.FirstOrDefault());
else BenchmarkSwitcher.FromAssembly(typeof(Program).Assembly).Run(args);
