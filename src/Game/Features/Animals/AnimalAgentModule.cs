using Halvorn.Core.Entities;
using Halvorn.Engine.Rendering;
using Halvorn.Fennic.Agents;
using Halvorn.Fennic.Features.Enclosures;

namespace Halvorn.Fennic.Features.Animals;

/// <summary>Lets an animal act by itself as long as its enclosure is in sight.</summary>
public class AnimalAgentModule(IEnumerable<IAgentBehaviour> behaviours, AnimalMotionModule motion)
    : AgentModule(behaviours), IEnclosureObjectModule
{
    private EnclosureStageModule? stage;

    public virtual GameEntity? EnclosureEntity
    {
        get;
        set
        {
            // What it was about to do lies in the enclosure that it leaves.
            if (field is not null && field != value) ClearJobs();
            (field, stage) = (value, value?.GetModule<EnclosureStageModule>());
        }
    }

    public override bool ShouldCull(Frustum? planes) =>
        motion.Cull = stage?.Stage is not { } ground || planes?.Sees(ground.Bounds) == false;
}
