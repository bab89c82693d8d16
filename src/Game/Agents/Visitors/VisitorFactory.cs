/*
 * Assembles visitor entities from modules, through overrides that the base factory calls.
 * AddModules splits on whether the park is the player's own: there VisitorHabits builds moods,
 * purchases, waste and desires around one AgentModule, while elsewhere a bare AgentModule with
 * three behaviours is enough. Entities start at 0, 0, and VisitorManager moves them to their place
 * after creation.
 */
using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Core.Spatial;
using Halvorn.Fennic.Agents.Behaviours;
using Halvorn.Fennic.App.Resources;
using Halvorn.Fennic.Park.Factories;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Kinds;
using Halvorn.Fennic.Rendering.Attachments;
using Halvorn.Fennic.Ui.Pins;

namespace Halvorn.Fennic.Agents.Visitors;

/// <summary>Makes visitors for the park on the screen. Only those of the player's own park have moods and wishes.</summary>
public sealed class VisitorFactory(IMessageBus messageBus, IInstanceManager instances) : DataEntityFactory<VisitorData>(messageBus)
{
    private const float Dawdling = 0.8f, Hurrying = 1.1f;

    protected override string LayerName => SilentEntityManager.LAYER_AGENT;

    /// <summary>
    /// The VisitorData module is the mark of a visitor. VisitorManager relies on it to pick
    /// visitors out of the agent layer when it empties the park.
    /// </summary>
    public static bool IsVisitor(GameEntity entity) => entity.HasModule<VisitorData>();

    protected override void AddSpatial(GameEntity entity, string id)
    {
        entity.Spatial = new SimpleSpatialModule(entity);
        entity.Spatial.Init(0, 0, GetGameObjectDefinition(id).occupation);
    }

    protected override void AddModules(GameEntity entity, VisitorData data)
    {
        var (paths, kind) = (instances.Current.PathManager, instances.Current.ParkManager.ShownType);
        var pins = new PinModule(MessageBus, instances, PinPosition.Transform, kind.FigureSize());
        entity.AddModule(data);
        entity.AddModule(pins);
        // A draw of 0.5 gives 0.8 + 0.5 * 0.3 = 0.95.
        var pace = float.Lerp(Dawdling, Hurrying, Dice.Shared.NextSingle());
        entity.AddModule(new VisitorMotionModule(kind.VisitorScale()) { Pace = pace });
        entity.AddModule(new AnimationModule());
        entity.AddModule(new ColorSchemeModule(useRandomColors: true));
        // Both branches add an AgentModule, which VisitorManager takes for granted when it hands a
        // visitor a job.
        if (instances.IsOwn) VisitorHabits.AddTo(entity, data, pins, paths, MessageBus, new GoInParkBehavior(paths));
        else
            entity.AddModule(new AgentModule(
                new StayOnPathBehaviour(paths), new VisitorActionBehaviour(paths), new StrollBehaviour(paths)));
        entity.AddModule(new AttachmentModule(ServiceLocator.GetService<IGameObjectPool>(), MessageBus));
    }

    protected override void ModifyEntity(GameEntity entity, VisitorData data) => entity.CurrentState = GameEntityState.Default;
}
