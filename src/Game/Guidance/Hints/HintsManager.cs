/*
 * Keeps one advisor at a time and replaces her whenever a park of the player's own has been
 * handled, unless its type is Rehab. She is made, moved to a random strolling area and only then
 * added to the park. DeInitializeSelf takes her out again.
 */
using Halvorn.Core.Application;
using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Fennic.Park.Factories;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Rules.Parks;

namespace Halvorn.Fennic.Guidance.Hints;

/// <inheritdoc cref="IHintsManager"/>
public class HintsManager(IMessageBus messageBus, IInstanceManager instances) : InitializableService(messageBus), IHintsManager
{
    public GameEntity? Advisor3D { get; private set; }

    protected override void InitializeSelf()
    {
        AddSubscribtionForCleanup(Bus.Subscribe<CompleteParkHandledMessage>(_ => OnParkHandled()));
        IsInitializedSelf = true;
    }

    protected override void DeInitializeSelf() => RemoveAdvisor();

    private void OnParkHandled()
    {
        if (instances.IsOwn && instances.Current.ParkManager.ShownType != ParkType.Rehab) SpawnAdvisor();
    }

    private void SpawnAdvisor()
    {
        RemoveAdvisor();
        var areas = instances.Current.PathManager.GetNavRectsInPark(strollingAreasOnly: true).ToList();
        // The former advisor is already gone here, so a park without strolling areas leaves
        // Advisor3D null.
        if (areas.Count == 0) return;
        Advisor3D = ServiceLocator.GetService<IFactoryManager>().GetFactory<AdvisorFactory>()!.CreateEntity("advisor", new AdvisorData());
        var place = areas[Dice.Shared.Next(areas.Count)].Area;
        // Within skips the first and last cell of a side longer than 2: from 10 with length 5 it
        // gives 11 to 13. A shorter side gives its first cell.
        Advisor3D.Spatial.MoveTo(Within(place.X, place.Width), Within(place.Y, place.Height));
        instances.Current.EntityManager.AddEntity(Advisor3D);

        // Away from the edge, where there is room for that.
        static int Within(int from, int length) => from + (length > 2 ? 1 + Dice.Shared.Next(length - 2) : 0);
    }

    private void RemoveAdvisor()
    {
        // She may no longer be among the park's entities, or there may be no own park; the
        // reference is dropped in either case.
        if (Advisor3D is { } advisor && instances.Own?.EntityManager is { } park && park.GetEntities().Contains(advisor))
            park.RemoveEntity(advisor);
        Advisor3D = null;
    }
}
