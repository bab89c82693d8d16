namespace Halvorn.Engine.Input;

/// <summary>A key went down, is being held, or went up.</summary>
public readonly record struct KeyEvent(Key Key, bool Down, bool Repeated = false, Modifiers Modifiers = Modifiers.None);
