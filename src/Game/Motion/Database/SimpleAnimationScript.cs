using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.Motion.Database;

/// <summary>A mark that imported models may carry. It does nothing, but a file that names it has to load.</summary>
public sealed class SimpleAnimationScript : Component;
