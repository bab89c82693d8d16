/*
 * Decides who may use a place at the fence and what happens there. MayInteract lets in visitors
 * whenever there are animals, but employees only if they are zookeepers with work to do.
 * ExecuteAction then gives a visitor a mood and a watching job, or lets a keeper do his work and
 * sweep. The reservation for one keeper is held by the provider module of the enclosure, so the
 * spots around it share it.
 */
using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Fennic.Agents;
using Halvorn.Fennic.Agents.Jobs;
using Halvorn.Fennic.Agents.Spots;
using Halvorn.Fennic.Agents.Visitors;
using Halvorn.Fennic.Features.Employees;
using Halvorn.Fennic.Features.Enclosures.Objects;
using Halvorn.Fennic.Features.Needs;
using Halvorn.Fennic.Park;
using Halvorn.Fennic.Rules.Employees;

namespace Halvorn.Fennic.Features.Enclosures.Spots;

/// <summary>A place at the fence, where visitors watch the animals and zookeepers look after them.</summary>
public class EnclosureActionSpot : AbstractActionSpot
{
    private const int FewestSweeps = 6, MostSweeps = 9;

    private readonly EnclosureContainerModule enclosure;
    private readonly AnimalsInEnclosureTrackerModule tracker;

    /// <summary>
    /// The owner's position is worked out here from the given cell. WatchEnclosureJob looks there
    /// if no animal has a cell.
    /// </summary>
    public EnclosureActionSpot(Cell cell, EnclosureContainerModule enclosure, AnimalsInEnclosureTrackerModule tracker, Cell ownerCell)
        : base(cell) => (this.enclosure, this.tracker, OwnerPos) = (enclosure, tracker, ownerCell.ToWorldPos());

    /// <summary>Everybody wants to see a newcomer.</summary>
    public override float Chance => tracker.HasNewAnimal ? 1 : 0.05f;

    /// <summary>
    /// Only a look, which reserves nothing: AssignWorker can still return false afterwards. Without
    /// a provider this is false.
    /// </summary>
    public bool CouldAssign => Provider is { IsGettingCleaned: false };

    private EnclosureActionSpotProviderModule? Provider => enclosure.Owner?.GetModule<EnclosureActionSpotProviderModule>();
    private ModuleSequence<EnclosureNeedModule> Needs => enclosure.Owner.GetModules<EnclosureNeedModule>();
    private IEnumerable<EnclosureObjectChargeModule> Objects => enclosure.GetContainedModules<EnclosureObjectChargeModule>();

    /// <summary>Idle zookeepers ask every enclosure near them in each frame, so this leaves no garbage.</summary>
    private bool IsKeeperNeeded
    {
        get
        {
            foreach (var need in Needs)
                if (need.NeedActive) return true;
            // Keep these conditions in step with LookAfter, or keepers come for nothing or stay
            // away from work. Charges 2 with Xp 0 needs nobody; Charges 0 or Xp 1 does.
            return enclosure.ContainsModule<EnclosureObjectChargeModule>(static thing => thing.Xp >= 1 || thing.Charges == 0);
        }
    }

    /// <inheritdoc cref="EnclosureActionSpotProviderModule.AssignWorker"/>
    public bool AssignWorker(GameEntity worker) => Provider?.AssignWorker(worker) == true;

    /// <inheritdoc cref="EnclosureActionSpotProviderModule.UnassignWorker"/>
    public bool UnassignWorker(GameEntity worker) => Provider?.UnassignWorker(worker) == true;

    public override bool MayInteract(GameEntity entity)
    {
        // The owner has to be checked first, since Needs reads its modules without a null check.
        if (enclosure.Owner is null || !enclosure.ContainsAnimals) return false;
        if (entity.GetModule<EmployeeDataProvider>() is not { } employee) return true;
        return employee.Template.EmployeeType == EmployeeType.Zookeeper && IsKeeperNeeded;
    }

    /// <summary>
    /// A keeper's deeds are done at once, while the condition is evaluated. The sweeping is only
    /// added if LookAfter found something to do.
    /// </summary>
    public override void ExecuteAction(GameEntity entity, Action? onDone)
    {
        if (enclosure.Owner is null) return;
        var agent = entity.GetModule<AgentModule>()!;
        if (!entity.HasModule<EmployeeDataProvider>())
        {
            // Visitors judge by HasNeed, whereas keepers go by NeedActive.
            var happy = !Needs.Any(static need => need.HasNeed);
            entity.GetModule<VisitorMoodModule>()?.ChangeMood(happy ? MoodType.Happy : MoodType.Unhappy, MoodReason.Animal);
            agent.AddBehaviourJob(new WatchEnclosureJob(enclosure, this, happy));
        }
        else if (entity.GetModule<IZookeeperWork>() is { } keeper && LookAfter(keeper))
            agent.AddBehaviourJobAtFirstPosition(new LoopAnimationJob("sweep_idle", Dice.Shared.Next(FewestSweeps, MostSweeps + 1)));
    }

    /// <returns>Whether there was anything to do.</returns>
    private bool LookAfter(IZookeeperWork keeper)
    {
        if (!enclosure.ContainsAnimals) return false;
        var deeds = 0;
        // The copy keeps the loop valid should a deed change what the enclosure contains.
        foreach (var thing in Objects.ToList())
        {
            if (thing.Charges == 0) Do(keeper.Recharge, thing);
            if (thing.Xp >= 1) Do(keeper.CollectXp, thing);
        }
        // The filter runs after the objects are served, so a need that ended through that is
        // skipped.
        foreach (var need in Needs.Where(static need => need.NeedActive)) Do(keeper.Satisfy, need);
        return deeds > 0;

        // Counts deeds attempted, not their success: an empty object that still has Xp 3 after its
        // recharge counts as two.
        void Do<T>(Action<T> deed, T what)
        {
            deed(what);
            deeds++;
        }
    }
}
