using Halvorn.Engine.Device;
using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.Rendering.Scenes;

/// <summary>Hides its object on some systems.</summary>
public sealed class HideOnPlatform : Component
{
    /// <summary>As <see cref="Machine.Platform"/> names them.</summary>
    public string[] PlatformsToHideOn { get; set; } = [];

    protected override void OnEnable()
    {
        if (PlatformsToHideOn.Contains(World.System<Machine>().Platform)) Object.ActiveSelf = false;
    }
}
