using Halvorn.Engine.Input;

namespace Halvorn.Engine.Canvas;

/// <summary>Gets the keys while it, or something below it, has the focus.</summary>
public interface IKeyTarget
{
    /// <returns>False to leave it to the next one above.</returns>
    bool OnKey(KeyEvent key);
}
