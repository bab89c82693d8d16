using System.Collections.Concurrent;
using System.Reflection;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.Park.Instances;

namespace Halvorn.Tests.Play;

/// <content>
/// What every play test ends with: game and server hold the same (see <see cref="Agreement"/>), no command was refused, and no text, icon,
/// model or sound was missing.
/// </content>
public sealed partial class TestGame
{
    /// <summary>Seconds for what is still flying to the balances.</summary>
    public const double SettleTime = 5;

    private static readonly Dictionary<Type, PropertyInfo[]> IconMembers = [];

    private readonly ConcurrentDictionary<string, bool> complaints = [];
    private readonly List<string> expected = [], excused = [];

    /// <summary>Errors, refusals and what was missing so far, but for those that the test expects.</summary>
    public IReadOnlyList<string> Complaints => [.. Errors, .. complaints.Keys.Where(complaint => !expected.Exists(complaint.Contains)).Order()];

    /// <summary>A refusal, or something missing, with these words in it belongs to the test, which fails if it doesn't come.</summary>
    public void Expect(string words) => expected.Add(words);

    /// <summary>Game and server may differ at the end of this test.</summary>
    /// <param name="because">Why that is no fault.</param>
    /// <param name="about">Only on values whose path has these words in it, such as "balance".</param>
    public void NeedNotAgree(string because, string about = "")
    {
        ArgumentException.ThrowIfNullOrWhiteSpace(because);
        excused.Add(about);
    }

    /// <summary>Sends what waits, and fails unless the game holds what a fresh login would bring. The game goes on afterwards.</summary>
    public void Agree()
    {
        WaitForPlayer();
        Until(() => !Service<IInstanceManager>().Switching, "the player has arrived");
        if (Differences() is []) return;
        Run(SettleTime);
        if (Differences() is [_, ..] found) Assert.Fail($"Game and server disagree.\n{string.Join('\n', found.Take(30))}");
    }

    /// <summary>The server gets all that waits, and the game its answers.</summary>
    public void SendBatch()
    {
        var batches = Service<IBatchManager>();
        if (batches.GameTerminated) Fail("An error has ended the run: nothing is sent any more.");
        Until(() =>
        {
            batches.LazyBatch.Execute();
            return batches.LazyBatch is { QueuedBatch: [], ExecutingBatch: [] };
        }, "the server has answered the last batch");
    }

    private List<Difference> Differences()
    {
        SendBatch();
        return [.. Agreement.Differences(this, new FreshLogin(Server, playerId)).Where(found => !excused.Exists(found.Path.Contains))];
    }

    /// <summary>A game that has been left holds nothing, and a test that has failed has said enough.</summary>
    private void CheckAgreement()
    {
        if (host is null || HasFailed) return;
        NoteMissingIcons();
        if (!excused.Contains("")) Agree();
    }

    private void CheckComplaints()
    {
        List<string> wrong = [.. Complaints];
        if (!HasFailed) wrong.AddRange(expected.Where(words => !complaints.Keys.Any(told => told.Contains(words))).Select(Unmet));
        if (wrong.Count > 0) Assert.Fail(string.Join('\n', wrong));

        static string Unmet(string words) => $"Nothing was refused or missing that has \"{words}\" in it.";
    }

    private static bool HasFailed => TestContext.Current.TestState?.Result == TestResult.Failed;

    private void Complain(string complaint) => complaints[complaint] = true;

    /// <summary>Widgets look for their icons only when they are drawn, and a test draws next to nothing.</summary>
    private void NoteMissingIcons()
    {
        foreach (var element in Host.World.FindAll<Element>())
        {
            // What has been loaded from somewhere is there.
            if (element is Image { Sprite: not null }) continue;
            if (!IconMembers.TryGetValue(element.GetType(), out var members))
                IconMembers[element.GetType()] = members =
                    [.. element.GetType().GetProperties().Where(member => member.CanRead && member.IsDefined(typeof(IconNameAttribute)))];
            foreach (var member in members)
                if (member.GetValue(element) is string { Length: > 0 } icon && IconBook.Find(icon) is null)
                    Complain($"There is no icon \"{icon}\" for {element.Object}.");
        }
    }
}
