using Halvorn.Core.Cells;
using Halvorn.Fennic.Park.Kinds;
using Halvorn.Fennic.Park.Loading;

namespace Halvorn.Fennic.Features.Extensions;

/// <summary>Knows which land of the park on the screen belongs to the player.</summary>
public interface IExtensionManager
{
    /// <summary>All land that the park can ever have.</summary>
    Rectangle2D GetAccessibleBounds();

    bool IsPositionUnlocked(int x, int y);

    /// <summary>Another park is on the screen.</summary>
    void SetPark(IPark park, IParkTemplate template);
}
