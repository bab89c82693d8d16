using Xunit.Sdk;
using Xunit.v3;

// Like the game, the tests share one log and one main thread.
[assembly: Parallelization(Mode = ParallelMode.None)]
