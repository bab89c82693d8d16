using Halvorn.Engine.Scene;

namespace Halvorn.Engine.Hosting;

/// <summary>
/// What the system does to the running application, told on the main thread, and how the application ends itself.
/// The window tells it; a test without a window does so itself.
/// </summary>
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

    /// <summary>An address such as a friend's invitation was handed to the running application.</summary>
    public event Action<string>? LinkOpened;

    /// <summary>What stands behind the command that has started the application.</summary>
    public string[] Arguments { get; set; } = Environment.GetCommandLineArgs()[1..];

    public bool Focused { get; private set; } = true;
    public bool Paused { get; private set; }

    /// <summary>The address that the application was started with, or was handed last.</summary>
    public string? Link { get; private set; }

    /// <summary>Set once the application is to end.</summary>
    public int? ExitCode { get; private set; }

    public void Quit(int exitCode = 0) => ExitCode ??= exitCode;

    public void OpenLink(string address)
    {
        Link = address;
        foreach (var listener in Delegate.EnumerateInvocationList(LinkOpened)) World.Guard(listener, address);
    }

    public void Focus(bool focused)
    {
        if (Focused == focused) return;
        Focused = focused;
        foreach (var listener in Delegate.EnumerateInvocationList(FocusChanged)) World.Guard(listener, focused);
    }

    public void Pause(bool paused)
    {
        if (Paused == paused) return;
        Paused = paused;
        foreach (var listener in Delegate.EnumerateInvocationList(PauseChanged)) World.Guard(listener, paused);
    }

    public void RunLow()
    {
        foreach (var listener in Delegate.EnumerateInvocationList(LowMemory)) World.Guard(listener);
    }

    public void End()
    {
        foreach (var listener in Delegate.EnumerateInvocationList(Quitting)) World.Guard(listener);
    }
}
