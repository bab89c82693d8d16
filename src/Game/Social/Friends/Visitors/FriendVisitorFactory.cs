using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Core.Spatial;
using Halvorn.Fennic.Agents;
using Halvorn.Fennic.Agents.Visitors;
using Halvorn.Fennic.Features.Avatars;
using Halvorn.Fennic.Input.Interaction;
using Halvorn.Fennic.Park.Factories;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Kinds;
using Halvorn.Fennic.Ui.Pins;

namespace Halvorn.Fennic.Social.Friends.Visitors;

/// <summary>Makes friends who walk in the player's own park like its other visitors, in the clothes of their figures.</summary>
public sealed class FriendVisitorFactory(IMessageBus messageBus, IInstanceManager instances) : DataEntityFactory<FriendVisitorData>(messageBus)
{
    /// <summary>In canvas units: his pins and bubbles leave his name readable.</summary>
    private const int AboveName = 28;

    protected override string LayerName => SilentEntityManager.LAYER_AGENT;

    protected override void AddSpatial(GameEntity entity, string id)
    {
        entity.Spatial = new SimpleSpatialModule(entity);
        entity.Spatial.Init(0, 0, GetGameObjectDefinition(id).occupation);
    }

    protected override void AddModules(GameEntity entity, FriendVisitorData data)
    {
        var kind = instances.Own.ParkManager.ShownType;
        var pins = new PinModule(MessageBus, instances, PinPosition.Transform, kind.FigureSize()) { Lift = AboveName };
        entity.AddModule(pins);
        entity.AddModule(new EntityInteractionModule());
        entity.AddModule(new FriendVisitorDataProvider(data, MessageBus, pins));
        entity.AddModule(new VisitorMotionModule(kind.VisitorScale()));
        entity.AddModule(new AnimationModule());
        entity.AddModule(new AvatarModule(data.Friend.Avatar));
        VisitorHabits.AddTo(entity, data, pins, instances.Own.PathManager, MessageBus);
    }

    /// <summary>He is in the middle of the park at once, and doesn't come through the entrance.</summary>
    protected override void ModifyEntity(GameEntity entity, FriendVisitorData data)
    {
        entity.CurrentState = GameEntityState.Default;
        foreach (var cell in instances.Own.PathManager.DrawStrollingCells(1)) entity.Spatial.MoveTo(cell);
    }
}
