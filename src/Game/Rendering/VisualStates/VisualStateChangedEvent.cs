namespace Halvorn.Fennic.Rendering.VisualStates;

/// <summary>Something looks different now.</summary>
public delegate void VisualStateChangedEvent();
