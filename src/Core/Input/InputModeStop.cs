namespace Halvorn.Core.Input;

/// <summary>Whether what the player did counts.</summary>
public enum InputModeStop
{
    Cancel = 0,
    Commit = 1,
}
