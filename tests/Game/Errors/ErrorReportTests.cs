using Halvorn.Engine.Device;
using Halvorn.Engine.Logging;
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.App.Errors;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Tests.Game.Calls;
using Halvorn.Tests.Game.Commands;
using Halvorn.Tests.Game.Ui;

namespace Halvorn.Tests.Game.Errors;

public sealed class ErrorReportTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("fennic").FullName;
    private readonly GameScreen screen = new();
    private readonly AnsweringServer server = new();
    private readonly TestBatches batches = new();
    private readonly List<string> reports = [];
    private readonly ErrorLogDispatcher dispatcher = new();
    private int popups;

    public ErrorReportTests()
    {
        screen.World.System<Folders>().Data = folder;
        screen.Services.RegisterInstance<IBatchManager>(null, batches);
        screen.Bus.Subscribe<ShowPopupMessage>(_ => popups++);
        server.Answers["throwException"] = parameters =>
        {
            reports.Add(string.Join('|', parameters));
            return null;
        };
    }

    [Theory]
    [InlineData(LogType.Error, "A lion has escaped.", true, "Error|A lion has escaped.")]
    [InlineData(LogType.Exception, "[videoadservice] No film.", false, "Exception|(No-Crash-Error) [videoadservice] No film.")]
    [InlineData(LogType.Error, "[VideoAdService] No space left on device", true, "Error|The disk is full. Please make some room.\n[VideoAdService]")]
    [InlineData(LogType.Warning, "It rains.", false, null)]
    public void Only_errors_are_reported_and_only_bad_ones_end_the_run(LogType type, string text, bool ends, string? report)
    {
        dispatcher.Logger = new(new(server), screen.Bus);
        for (var i = 0; i < 2; i++) dispatcher.OnApplicationErrorReceived(text, "in the yard", type, true, out _);
        Assert.Equal((ends, ends ? 2 : 0), (batches.GameTerminated, popups));
        if (report is null) Assert.Empty(reports);
        else Assert.StartsWith(report, Assert.Single(reports));
    }

    [Fact]
    public void What_happens_before_the_server_can_be_asked_is_reported_later()
    {
        for (var i = 0; i < 1000; i++) dispatcher.OnApplicationErrorReceived($"Trouble {i}", "", LogType.Error, false, out _);
        dispatcher.Logger = new(new(server), screen.Bus);
        screen.Bus.Publish(new UserDataReceivedMessage(this, new()));
        screen.Bus.Publish(new UserDataReceivedMessage(this, new()));
        var report = Assert.Single(reports);
        Assert.Contains("Trouble 999", report);
        Assert.InRange(report.Length, 10_000, 30_000);
        // It would open the player's account.
        Assert.DoesNotContain(Fennic.App.Device.EncodingUtils.GetUniqueDeviceIdentifier(), report);
    }

    public void Dispose()
    {
        screen.Dispose();
        Directory.Delete(folder, recursive: true);
    }
}
