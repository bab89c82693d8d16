namespace Halvorn.Fennic.Agents.Visitors;

/// <summary>A module of a visitor that hears when something has pleased or upset him.</summary>
public interface IMoodChangedListener
{
    /// <param name="visualized">The moment was one that gets a pin.</param>
    void MoodChanged(MoodType newValue, bool visualized);
}
