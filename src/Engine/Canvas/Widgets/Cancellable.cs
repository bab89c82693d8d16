using Halvorn.Engine.Scene;

namespace Halvorn.Engine.Canvas.Widgets;

/// <summary>Makes any element one that the key Escape leaves.</summary>
public sealed class Cancellable : Component, ICancelTarget
{
    public event Action? Cancelled;

    public void OnCancel() => Cancelled?.Invoke();
}
