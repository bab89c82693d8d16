using Halvorn.Engine.Scene;

namespace Halvorn.Engine.Hosting;

/// <summary>What the system does to the running application, told on the main thread, and how the application ends itself.</summary>
public sealed class Lifecycle
{
    /// <summary>The player works with this window, or turned to another one.</summary>
    public event Action<bool>? FocusChanged;

    /// <summary>The window was minimised or sent to the background, or came back.</summary>
    public event Action<bool>? PauseChanged;

    /// <summary>The system is short of memory.</summary>
    public event Action? LowMemory;

    /// <summary>The application ends after this frame; the last moment to save.</summary>
    public event Action? Quitting;

    public bool Focused { get; private set; } = true;
    public bool Paused { get; private set; }

    /// <summary>Set once the application is to end.</summary>
    public int? ExitCode { get; private set; }

    public void Quit(int exitCode = 0) => ExitCode ??= exitCode;

    internal void Focus(bool focused)
    {
        if (Focused == focused) return;
        Focused = focused;
        foreach (var listener in Delegate.EnumerateInvocationList(FocusChanged)) World.Guard(listener, focused);
    }

    internal void Pause(bool paused)
    {
        if (Paused == paused) return;
        Paused = paused;
        foreach (var listener in Delegate.EnumerateInvocationList(PauseChanged)) World.Guard(listener, paused);
    }

    internal void RunLow()
    {
        foreach (var listener in Delegate.EnumerateInvocationList(LowMemory)) World.Guard(listener);
    }

    internal void End()
    {
        foreach (var listener in Delegate.EnumerateInvocationList(Quitting)) World.Guard(listener);
    }
}
