using System.Numerics;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Input;

namespace Halvorn.Fennic.Ui.OverviewMap;

/// <summary>Shows a part of a map. It is dragged with one finger; the wheel and a second finger are left to whoever zooms.</summary>
public sealed class MapView : ScrollView
{
    public MapView() => (Horizontal, StayInbound) = (true, true);

    /// <summary>Notches away from the player.</summary>
    public event Action<float>? Wheeled;

    public override void OnDrag(Gesture gesture)
    {
        if (World.System<InputState>().Touches.Count < 2) base.OnDrag(gesture);
    }

    public override bool OnWheel(Vector2 steps)
    {
        Wheeled?.Invoke(steps.Y);
        return true;
    }
}
