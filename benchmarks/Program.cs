using System.Globalization;
using BenchmarkDotNet.Running;
using Halvorn.Benchmarks.Park;
using Halvorn.Benchmarks.Scene;

// "scene" draws a large park, and saves pictures under the name that may follow; "park" loads one with so many things as follow;
// anything else goes to the small benchmarks.
if (args is ["scene", .. var more]) SceneMeasurement.Run(more.FirstOrDefault());
else if (args is ["park", .. var count]) ParkMeasurement.Run(int.Parse(count.FirstOrDefault() ?? "3000", CultureInfo.InvariantCulture));
else BenchmarkSwitcher.FromAssembly(typeof(Program).Assembly).Run(args);
