using Halvorn.Engine.Input;

namespace Halvorn.Fennic.Debug.Overlay;

/// <summary>The keys of the testers' panel.</summary>
public static class DebugKeys
{
    public const Key Toggle = Key.F1, PreviousPage = Key.PageUp, NextPage = Key.PageDown, Up = Key.Up, Down = Key.Down, Activate = Key.Enter;
}
