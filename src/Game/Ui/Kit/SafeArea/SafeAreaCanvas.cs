using System.Numerics;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Device;
using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.Ui.Kit.SafeArea;

/// <summary>Keeps its element to the part of the screen that no camera hole or round corner covers.</summary>
public sealed class SafeAreaCanvas : Component
{
    protected override void OnUpdate(float seconds)
    {
        if (Object.Find<Element>() is not { } element) return;
        var area = World.System<Display>().SafeShare;
        (element.AnchorMin, element.AnchorMax) = (new Vector2(area.Left, area.Top), new Vector2(area.Right, area.Bottom));
    }
}
