using Halvorn.Engine.Scene;

namespace Halvorn.Engine.Canvas.Widgets;

/// <summary>Makes the links of the text on its object lead somewhere.</summary>
public sealed class TextLinks : Component, IClickTarget
{
    /// <summary>Gets what stands behind "link=".</summary>
    public event Action<string>? Opened;

    public void OnClick(Gesture gesture)
    {
        if (Object.Find<Text>() is not { } text) return;
        var point = text.FromPixels(gesture.Position);
        if (text.Shown.LinkAt(point.X - text.Origin.X, text.Height - point.Y - text.Origin.Y) is { } link) Opened?.Invoke(link);
    }
}
