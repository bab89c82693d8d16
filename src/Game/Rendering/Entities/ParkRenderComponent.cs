/*
 * Registers which factory builds which type of part, while the base class picks the parts and
 * calls them. Messages about changes on its own layer, or a switch of park, only set a flag. The
 * next update then has the scatter factory check its things again, so many changes in one frame
 * cost one pass.
 */
using Halvorn.Core.Entities;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Rendering.Factories;

namespace Halvorn.Fennic.Rendering.Entities;

/// <summary>Shows everything in the park that doesn't walk about.</summary>
public sealed class ParkRenderComponent : PartsRenderComponent
{
    private ScatterObjectFactory scattered = null!;

    /// <summary>Something has come, gone or changed its cells since the last frame.</summary>
    private bool rearranged;

    public static ParkRenderComponent Instance { get; private set; } = null!;

    protected override void Init()
    {
        base.Init();
        Instance = this;
        // Both types share one factory; a part whose type has no entry here is skipped without
        // notice.
        ComponentFactories["object"] = ComponentFactories["animatedobject"] = new ObjectComponentFactory(this);
        ComponentFactories["fence"] = new FenceComponentFactory(this);
        ComponentFactories["scatterobject"] = scattered = new ScatterObjectFactory(this);

        ListenTo<EntitiesAddedMessage>(message => Note(message.Entities));
        ListenTo<EntitiesRemovedMessage>(message => Note(message.Entities));
        ListenTo<EntityMovedMessage>(message => Note(message.Entity));
        ListenTo<EntityRotatedMessage>(message => Note(message.Entity));
        ListenTo<EntityDeformedMessage>(message => Note(message.Entity));
        ListenTo<ParkSwitchedMessage>(_ => rearranged = true);
    }

    protected override void OnUpdate(float seconds)
    {
        base.OnUpdate(seconds);
        if (rearranged) scattered.GiveWay();
        rearranged = false;
    }

    private void Note(IEnumerable<GameEntity> entities)
    {
        foreach (var entity in entities) Note(entity);
    }

    /// <summary>
    /// Keeps a mark that is already set, so an entity of another layer can't clear it.
    /// </summary>
    private void Note(GameEntity entity) => rearranged |= entity.Renderer.Layer == LayerName;
}
