namespace Halvorn.Fennic.Agents.Visitors;

/// <summary>How a visitor takes something.</summary>
public enum MoodType
{
    Happy = 0,
    Unhappy = 1,
}
