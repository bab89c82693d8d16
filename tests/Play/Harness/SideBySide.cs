using System.Reflection;
using Xunit.Sdk;
using Xunit.v3;

namespace Halvorn.Tests.Play.Harness;

/// <summary>
/// Lets several processes share the play tests, as each can hold only one game. All of them go through the same list, and a test is run
/// by the one that first leaves a file of its name in the folder that <see cref="FolderName"/> names. Without one, a process runs all.
/// </summary>
public sealed class SideBySide : XunitTestFramework
{
    public const string FolderName = "FENNIC_TAKEN_TESTS";

    /// <summary>The trait of classes that begin first, so that the other processes need not wait for them at the end.</summary>
    public const string Long = "long";

    protected override ITestFrameworkExecutor CreateExecutor(Assembly assembly) =>
        Environment.GetEnvironmentVariable(FolderName) is { Length: > 0 } folder
            ? new Executor(new XunitTestAssembly(assembly, configFilePath: null), new Runner(folder)) : base.CreateExecutor(assembly);

    private sealed class Executor(IXunitTestAssembly assembly, Runner runner) : XunitTestFrameworkExecutor(assembly)
    {
        public override async ValueTask RunTestCases(
            IReadOnlyCollection<IXunitTestCase> tests, IMessageSink sink, ITestFrameworkExecutionOptions options, CancellationToken end) =>
            await runner.Run(TestAssembly, tests, sink, options, end);
    }

    private sealed class Runner(string folder) : XunitTestAssemblyRunner
    {
        protected override List<(IXunitTestCollection Collection, List<IXunitTestCase> TestCases)> OrderTestCollections(
            XunitTestAssemblyRunnerContext context) =>
            [.. base.OrderTestCollections(context).OrderByDescending(group => group.TestCases[0].Traits.ContainsKey(Long))];

        protected override async ValueTask<RunSummary> RunTestCollection(
            XunitTestAssemblyRunnerContext context, IXunitTestCollection collection, IReadOnlyCollection<IXunitTestCase> tests)
        {
            var summary = new RunSummary();
            foreach (var test in tests.Where(Take)) summary.Aggregate(await base.RunTestCollection(context, collection, [test]));
            return summary;
        }

        private bool Take(IXunitTestCase test)
        {
            var file = Path.Combine(folder, test.UniqueID);
            try
            {
                File.Open(file, FileMode.CreateNew).Dispose();
                return true;
            }
            catch (IOException) when (File.Exists(file)) { return false; }
        }
    }
}
