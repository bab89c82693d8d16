namespace Halvorn.Fennic.Rendering.VisualStates;

/// <summary>A module that says what its entity is like, so that it is seen: a trough is full, a building has its second floor.</summary>
public interface IVisualStateProvider
{
    bool HasVisualState(string flag);

    /// <summary>Raised whenever an answer may have changed.</summary>
    event VisualStateChangedEvent? OnStateChanged;
}
