namespace Halvorn.Fennic.Server.Features.Tasks;

/// <summary>A task in the table "tasks".</summary>
/// <param name="After">The tasks that have to be redeemed before, or the event to which it belongs.</param>
internal sealed record TaskRow(
    string Id, TaskType Type, string Provider, int Level, IReadOnlyList<string> After, int Minutes, IReadOnlyList<Entry> Conditions,
    IReadOnlyList<Entry> AcceptActions, IReadOnlyList<Entry> Rewards, string NameEn, string NameDe, string TextEn, string TextDe,
    string ThanksEn, string ThanksDe)
{
    /// <summary>It fails when its minutes are over.</summary>
    public bool IsTimed => Type is TaskType.Challenge or TaskType.Event;

    /// <summary>It comes again and again, so nobody remembers that it was redeemed.</summary>
    public bool IsGenerated => Type is TaskType.Daily or TaskType.PremiumAccount;
}
