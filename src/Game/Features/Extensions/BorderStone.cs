using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.Features.Extensions;

/// <summary>One of the stones around land that is for sale.</summary>
public class BorderStone : Component
{
    /// <summary>What joins it to the next one. Unturned, it leads along x.</summary>
    public SceneObject Connection = null!;
}
