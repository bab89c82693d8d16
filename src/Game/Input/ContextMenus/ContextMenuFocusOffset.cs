using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.Input.ContextMenus;

/// <summary>Marks the point of a model around which its menu opens.</summary>
public sealed class ContextMenuFocusOffset : Component;
