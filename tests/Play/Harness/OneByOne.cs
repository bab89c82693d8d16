using Xunit.Sdk;
using Xunit.v3;

// There is one game in a process: its services, its log and its main thread.
[assembly: Parallelization(Mode = ParallelMode.None)]
[assembly: TestFramework(typeof(SideBySide))]
