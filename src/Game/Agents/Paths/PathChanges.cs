using Halvorn.Core.Service;
using Halvorn.Fennic.Park.Instances;

namespace Halvorn.Fennic.Agents.Paths;

/// <summary>Spares those who walk in the park the news of every single change.</summary>
public static class PathChanges
{
    /// <summary>They are told once, when all of it is done.</summary>
    public static void AtOnce(Action changes)
    {
        var paths = ServiceLocator.GetService<IInstanceManager>().Current.PathManager;
        paths.PathNetworkChangesBlocked = true;
        try { changes(); }
        finally { paths.PathNetworkChangesBlocked = false; }
    }
}
