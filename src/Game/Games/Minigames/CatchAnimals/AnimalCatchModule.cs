using System.Numerics;
using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Fennic.Input.Interaction;
using Halvorn.Fennic.Park;
using Halvorn.Fennic.Rendering.Effects;
using Halvorn.Fennic.Rendering.Entities;
using Halvorn.Fennic.Ui.Audio;

namespace Halvorn.Fennic.Games.Minigames.CatchAnimals;

/// <summary>An animal that has run away, and is caught as soon as the player's net passes over it.</summary>
/// <param name="sound">What it says to that.</param>
public class AnimalCatchModule(IMessageBus bus, string sound) : IGameEntityModule, IRenderListenerModule, IEntityDragOverHandler
{
    public virtual GameEntity Owner { get; set; } = null!;

    public virtual void OnRendererInit() => MinigameTarget.MakeTouchable(Owner);
    public virtual void OnRendererDeInit() { }

    public virtual void HandleDragOver(object? dragged)
    {
        if (dragged is AnimalCatcher) Catch();
    }

    public void Catch()
    {
        var animal = Owner;
        bus.Publish(new AnimalCatchedMessage(this, animal.Spatial.Cell.ToWorldPos(), animal));
        var place = animal.Spatial.CenterCell.CenterWorldPos();
        bus.Publish(new EffectMessage(this, new ParticleVisualEffect(place, Vector3.Zero, "CleanDust")));
        Sounds.PlaySound(sound);
        MinigameTarget.TakeAway(animal, bus);
    }
}
