/*
 * Stands in for the game's instance manager where a test needs a current park but no data or
 * entities. Show replaces the whole instance, with new message buses, so whatever was taken from
 * Current before belongs to the old park.
 */
using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Kinds;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Rules.Parks;

namespace Halvorn.Tests.Game.Parks;

/// <summary>A player with one empty park at a time.</summary>
internal sealed class TestParks : IInstanceManager
{
    public TestParks() => Show(ParkType.Main);

    public Instance Current { get; private set; } = null!;
    public Instance Own => Current;
    public Instance? Friend => null;
    public IEnumerable<Instance> Instances => [Current];
    public bool IsOwn => true;
    public bool Switching => false;

    public void Show(ParkType type) => Current = new(
        InstanceType.Own, new SilentEntityManager(new MessageBus()), new TestParkManager(new VOParkTemplate { Type = type }),
        new MessageBus());

    /// <summary>
    /// The callbacks of Load and GetAllParkData are dropped, so code that waits for them doesn't go
    /// on. EntityManager is null despite its type.
    /// </summary>
    private sealed class TestParkManager(IParkTemplate template) : IParkManager
    {
        public IParkTemplate ParkTemplate => template;
        public VOPark? ParkData => null;
        public bool IsInitialized => false;
        public IEntityManager EntityManager => null!;
        public void Load(Action? callback) { }
        public void GetAllParkData(Action? callback) { }
        public void DeInitialize() { }
    }
}
