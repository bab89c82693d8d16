using Halvorn.Engine.Device;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.Ui.Kit.SafeArea;

/// <summary>Lets its camera draw only where no camera hole or round corner covers the screen.</summary>
public sealed class SafeAreaCamera : Component
{
    protected override void OnUpdate(float seconds) => Object.Find<CameraView>()?.Area = World.System<Display>().SafeShare;
}
