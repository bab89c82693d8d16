/*
 * Builds the advisor's entity from the definition of its id and from the park that is current at
 * that moment, as AdvisorData holds nothing. AddModules reads the path manager and the park type
 * once and hands them to the modules, so an advisor is made for one park and another park needs a
 * new one.
 */
using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Core.Spatial;
using Halvorn.Fennic.Agents;
using Halvorn.Fennic.Agents.Behaviours;
using Halvorn.Fennic.Agents.Visitors;
using Halvorn.Fennic.Features.Photos;
using Halvorn.Fennic.Input.Interaction;
using Halvorn.Fennic.Park.Factories;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Kinds;
using Halvorn.Fennic.Progress.Unlocking;
using Halvorn.Fennic.Ui.Pins;

namespace Halvorn.Fennic.Guidance.Hints;

/// <summary>Makes the advisor who strolls along the paths.</summary>
public class AdvisorFactory(IMessageBus messageBus, IInstanceManager instances) : DataEntityFactory<AdvisorData>(messageBus)
{
    protected override string LayerName => SilentEntityManager.LAYER_AGENT;

    protected override void AddSpatial(GameEntity entity, string id)
    {
        entity.Spatial = new SimpleSpatialModule(entity);
        // Cell 0, 0 is only a start: HintsManager moves her to a strolling area before it adds her
        // to the park.
        entity.Spatial.Init(0, 0, GetGameObjectDefinition(id).occupation);
    }

    protected override void AddModules(GameEntity entity, AdvisorData data)
    {
        var (paths, kind) = (instances.Current.PathManager, instances.Current.ParkManager.ShownType);
        entity.AddModule(new PinModule(MessageBus, instances, PinPosition.Transform, kind.FigureSize()));
        entity.AddModule(new VisitorMotionModule(kind.VisitorScale()));
        entity.AddModule(new AnimationModule());
        entity.AddModule(new EntityInteractionModule());
        entity.AddModule(new AdvisorModule(MessageBus));
        entity.AddModule(new AttentionModule("lookUp"));
        entity.AddModule(new PhotoShareModule(MessageBus, ServiceLocator.GetService<IUnlockManager>()));
        // Both behaviours get the same path manager, that of the park in which she is made.
        entity.AddModule(new AgentModule(new StayOnPathBehaviour(paths), new StrollBehaviour(paths)));
    }

    protected override void ModifyEntity(GameEntity entity, AdvisorData data) => entity.CurrentState = GameEntityState.Default;
}
