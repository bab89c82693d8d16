using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.Rendering.Scenes;

/// <summary>Marks what some stores don't want to be seen. The game comes from none of them, so it hides nothing.</summary>
public sealed class HideOnCustomStore : Component
{
    public string[] PlatformStoresToHideOn { get; set; } = [];
}
