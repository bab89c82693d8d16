namespace Halvorn.Fennic.Agents.Visitors;

/// <summary>What the pin of a mood shows.</summary>
public sealed record MoodPinData(bool Increased, MoodReason Reason, MoodType Type)
{
    /// <summary>There are only a few different ones.</summary>
    private static readonly Dictionary<(bool, MoodReason, MoodType), MoodPinData> Known = [];

    public string ReasonIcon => Reason.GetIconName();

    public static MoodPinData Of(bool increased, MoodReason reason, MoodType type) =>
        Known.TryGetValue((increased, reason, type), out var known) ? known : Known[(increased, reason, type)] = new(increased, reason, type);
}
