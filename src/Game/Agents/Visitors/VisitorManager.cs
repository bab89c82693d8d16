using Halvorn.Fennic.Features.Popularity;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Rules.Parks;

namespace Halvorn.Fennic.Agents.Visitors;

/// <inheritdoc/>
public sealed class VisitorManager(IInstanceManager instances, IPopularityManager popularity) : IVisitorManager
{
    /// <summary>Patients want their rest.</summary>
    public int CalcMaxVisitors() => BaseParkManager.CurrentParkType == ParkType.Rehab
        ? 0 : popularity.CalcLevel(popularity.GetPopularityForInstance(instances.Own, ignoreNeed: true)).CurrentLevel;
}
