namespace Halvorn.Fennic.Agents.Visitors;

/// <summary>What has pleased or upset a visitor.</summary>
public enum MoodReason
{
    Animal = 0,
    Waste = 1,
    Decoration = 2,
    Store = 3,
    DesireFulfilled = 4,
}
