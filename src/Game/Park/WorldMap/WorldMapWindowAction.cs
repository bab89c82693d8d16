using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Park.WorldMap;

/// <summary>Where the world map opens.</summary>
/// <param name="parkType">The first park of this kind is chosen already; without it, none is.</param>
public sealed class WorldMapWindowAction(ParkType? parkType = null) : BaseWindowAction
{
    public ParkType? ParkType => parkType;
}
