using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.Progress.Events.Hud;

/// <summary>Says what the button of one kind looks like.</summary>
public sealed class EventButtonTypeLayoutPair : Component
{
    public EventButtonType Type { get; set; }

    public Template? Layout { get; set; }
}
