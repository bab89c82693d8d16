using Halvorn.Fennic.Rules.Economy;

namespace Halvorn.Fennic.Server;

/// <summary>Says no to a call or command. Nothing of what it has done so far is kept.</summary>
internal sealed class Refusal(string reason, PaymentFailure failure = PaymentFailure.Invalid) : Exception(reason)
{
    public const int LoggedInElsewhere = -1, NotLoggedIn = -2, Maintenance = 1, Other = 2;
    public const string OwnMistake = "The server has made a mistake.";

    /// <summary>Tells the client what kind of end this is when a call is refused.</summary>
    public int Code { get; init; } = Other;

    /// <summary>What a paid command lacked.</summary>
    public PaymentFailure Failure => failure;

    /// <summary>The player was shown another price.</summary>
    public bool IsAboutPrice { get; init; }

    /// <summary>
    /// The client expects it, goes on, and has words for the reason. A call then answers in its usual form: with the reason as text or as
    /// "result", with false or an empty list. A command tells it as "reason".
    /// </summary>
    public bool IsExpected { get; init; }

    /// <summary>What the client is told. A fault of the server is none of its business.</summary>
    public static Refusal For(Exception error) => error as Refusal ?? new Refusal(OwnMistake);
}
