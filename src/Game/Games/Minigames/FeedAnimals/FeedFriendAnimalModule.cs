using System.Numerics;
using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Fennic.Input.Interaction;
using Halvorn.Fennic.Park;
using Halvorn.Fennic.Rendering.Effects;
using Halvorn.Fennic.Rendering.Entities;

namespace Halvorn.Fennic.Games.Minigames.FeedAnimals;

/// <summary>A hungry animal: it eats what is dragged over it, or what it is given with a tap.</summary>
public class FeedFriendAnimalModule(IMessageBus bus) : IGameEntityModule, IRenderListenerModule, IEntityDragOverHandler, IEntityClickedModule
{
    /// <summary>The animals that live in the park, and are not there for the game only.</summary>
    public const string Layer = "Animals";

    /// <summary>It lives here, and may have been seen before it got hungry.</summary>
    public virtual GameEntity Owner
    {
        get;
        set
        {
            field = value;
            if (value is not null) OnRendererInit();
        }
    } = null!;

    public virtual void OnRendererInit() => MinigameTarget.MakeTouchable(Owner, Layer);
    public virtual void OnRendererDeInit() { }

    public virtual void HandleDragOver(object? dragged)
    {
        if (dragged is AnimalFeeder) Feed();
    }

    public virtual bool EntityClicked(bool ownPark)
    {
        Feed();
        return true;
    }

    public void Feed()
    {
        var place = Owner.Spatial.CenterCell.CenterWorldPos();
        bus.Publish(new EffectMessage(this, new ParticleVisualEffect(place, Vector3.Zero, "CleanDust")));
        bus.Publish(new FriendAnimalFeededMessage(this, Owner.Spatial.Cell.ToWorldPos(), Owner));
    }
}
