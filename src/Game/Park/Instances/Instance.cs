/*
 * Ties together the managers of one park, so that they are reached and torn down as one.
 */
using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Fennic.Agents.Paths;
using Halvorn.Fennic.Park.Loading;

namespace Halvorn.Fennic.Park.Instances;

/// <summary>A park that is loaded: what stands in it, and who loads it.</summary>
public sealed class Instance(InstanceType type, IEntityManager entityManager, IParkManager parkManager, IMessageBus bus) : IDisposable
{
    private bool disposed;

    public InstanceType Type => type;
    public bool IsOwn => type == InstanceType.Own;
    public IEntityManager EntityManager => entityManager;
    public IParkManager ParkManager => parkManager;
    public PathManager PathManager { get; } = new(bus);

    public void Dispose()
    {
        // Makes a second call do nothing, as InstanceManager keeps a disposed park in Own.
        if (disposed) return;
        disposed = true;
        // The entity manager goes last, so the other two are shut down while the entities still
        // exist.
        PathManager.DeInitialize();
        parkManager.DeInitialize();
        entityManager.Dispose();
    }
}
