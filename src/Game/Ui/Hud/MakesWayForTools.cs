using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.Ui.Hud;

/// <summary>Its object is hidden while the player works with a tool: see <see cref="ToolPanel"/>.</summary>
public sealed class MakesWayForTools : Component;
