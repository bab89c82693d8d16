namespace Halvorn.Fennic.Rendering.VisualStates;

public delegate void VisualStateChangedEvent();
