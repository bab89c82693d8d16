namespace Halvorn.Fennic.Agents.Visitors;

/// <summary>What the pin of a mood shows.</summary>
public sealed record MoodPinData(bool Increased, string ReasonIcon, MoodReason Reason, MoodType Type);
