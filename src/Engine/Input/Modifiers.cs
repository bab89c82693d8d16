namespace Halvorn.Engine.Input;

/// <summary>The keys that are held beside another.</summary>
[Flags]
public enum Modifiers
{
    None = 0,
    Shift = 1,
    Control = 2,
    Alt = 4,
    Command = 8,
}
