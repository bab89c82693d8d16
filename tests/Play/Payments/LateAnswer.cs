namespace Halvorn.Tests.Play.Payments;

/// <summary>A question that the player answers when all that can end, or cost something else by then, has done so.</summary>
/// <param name="Command">What a yes would send.</param>
/// <param name="Zoo">What he begins with, besides much money.</param>
/// <param name="Ask">What he does to be asked.</param>
public sealed record LateAnswer(Type Command, Func<PreparedPlayer, PreparedPlayer> Zoo, Action<TestGame> Ask)
{
    /// <summary>Before the server starts.</summary>
    public Action<TestGame> First { get; init; } = static _ => { };

    /// <summary>The event during which he is asked, if it matters.</summary>
    public string Event { get; init; } = "";

    /// <summary>How long he thinks. Shorter than usual where a price first falls before the matter settles itself.</summary>
    public TimeSpan Thought { get; init; } = TimeSpan.FromDays(20);

    /// <summary>What has happened by then, if it takes a moment.</summary>
    public Func<TestGame, bool> Until { get; init; } = static _ => true;

    /// <summary>The words on the button.</summary>
    public string Answer { get; init; } = "Yes";
}
