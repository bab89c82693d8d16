using Halvorn.Engine.Scene;

namespace Halvorn.Engine.Canvas.Widgets;

/// <summary>Makes any element one that can be clicked.</summary>
public sealed class Clickable : Component, IClickTarget
{
    public event Action? Clicked;

    public void OnClick(Gesture gesture) => Clicked?.Invoke();
}
