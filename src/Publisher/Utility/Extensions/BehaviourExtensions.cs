using System.Collections;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;

namespace Marvet.Extensions;

/// <summary>Calls that happen later or again and again. Each ends with the component that hosts it.</summary>
public static class BehaviourExtensions
{
    public static void CallAfterOneFrame(this Component host, Action action) => host.CallAfterNFrames(action, 1);
    public static void CallAfterOneFrame<T>(this Component host, Action<T> action, T value) => host.CallAfterNFrames(action, value, 1);

    public static void CallAfterOneFrame(this Component host, Delegate callable, params object?[] arguments) =>
        host.CallAfterNFrames(1, callable, arguments);

    /// <summary>For no frame at all, the call happens at once.</summary>
    public static void CallAfterNFrames(this Component host, Action action, int n) => host.StartRoutine(CallAfterNFramesRoutine(action, n));

    /// <inheritdoc cref="CallAfterNFrames(Component, Action, int)"/>
    public static void CallAfterNFrames<T>(this Component host, Action<T> action, T value, int n) =>
        host.CallAfterNFrames(() => action(value), n);

    /// <inheritdoc cref="CallAfterNFrames(Component, Action, int)"/>
    public static void CallAfterNFrames(this Component host, int n, Delegate callable, params object?[] arguments) =>
        host.CallAfterNFrames(() => callable.DynamicInvoke(arguments), n);

    public static void CallAfterInstruction(this Component host, Wait instruction, Delegate action, params object?[] arguments) =>
        host.StartRoutine(CallAfterInstructionRoutine(instruction, () => action.DynamicInvoke(arguments)));

    /// <summary>Calls after each wait until the condition holds, which is asked before each call.</summary>
    /// <param name="callImmediately">The first call doesn't wait.</param>
    public static void CallUntil(
        this Component host, Func<bool> condition, Wait instruction, Action action, bool callImmediately = false) =>
        host.StartRoutine(CallUntilRoutine(condition, instruction, action, callImmediately));

    /// <inheritdoc cref="CallUntil(Component, Func{bool}, Wait, Action, bool)"/>
    public static void CallUntil(this Component host, Func<bool> condition, float seconds, Action action, bool callImmediately = false) =>
        host.CallUntil(condition, Wait.Seconds(seconds), action, callImmediately);

    /// <inheritdoc cref="CallUntil(Component, Func{bool}, Wait, Action, bool)"/>
    public static void CallRepeatedly(this Component host, Wait instruction, Action action, bool callImmediately = false) =>
        host.CallUntil(static () => false, instruction, action, callImmediately);

    /// <inheritdoc cref="CallUntil(Component, Func{bool}, Wait, Action, bool)"/>
    public static void CallRepeatedly(this Component host, float seconds, Action action, bool callImmediately = false) =>
        host.CallRepeatedly(Wait.Seconds(seconds), action, callImmediately);

    /// <summary>A pause of the game doesn't halt it.</summary>
    /// <inheritdoc cref="CallUntil(Component, Func{bool}, Wait, Action, bool)"/>
    public static void CallRepeatedlyRealtime(this Component host, float seconds, Action action, bool callImmediately = false) =>
        host.CallRepeatedly(Wait.RealSeconds(seconds), action, callImmediately);

    private static IEnumerator CallAfterNFramesRoutine(Action action, int n)
    {
        for (var i = 0; i < n; i++) yield return null;
        action();
    }

    private static IEnumerator CallAfterInstructionRoutine(Wait instruction, Action action)
    {
        yield return instruction;
        action();
    }

    private static IEnumerator CallUntilRoutine(Func<bool> condition, Wait instruction, Action action, bool callImmediately)
    {
        if (!callImmediately) yield return instruction;
        while (!condition())
        {
            action();
            yield return instruction;
        }
    }
}
