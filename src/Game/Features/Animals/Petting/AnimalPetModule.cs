using System.Numerics;
using Halvorn.Core.Cells;
using Halvorn.Core.Input;
using Halvorn.Core.Messages;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Rendering.Particles;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Features.Needs;
using Halvorn.Fennic.Rendering.Cameras;
using Halvorn.Fennic.Rendering.Effects;
using Halvorn.Fennic.Ui.Pins;

namespace Halvorn.Fennic.Features.Animals.Petting;

/// <summary>Lets the player pet an animal by holding it. A patient asks for that from time to time, and only then will have it.</summary>
public class AnimalPetModule(AnimalDataProvider animal, IMessageBus messageBus, IInputManager inputManager, PinModule pins)
    : AnimalNeedModule(animal, messageBus, inputManager, pins)
{
    /// <summary>The camera has come near already.</summary>
    private bool pinClicked;

    public override NeedType NeedType => NeedType.Pet_Rehab;

    public override void EntityHeldDown(Cell cell)
    {
        if (InHospital && !HasNeed) return;
        InputManager.StartInputMode(new PetAnimalInputMode(this, InputManager, Bus, shouldZoom: !pinClicked));
        pinClicked = false;
    }

    /// <summary>Hearts rise from its back, larger ones from a large animal.</summary>
    public void PlayEffect()
    {
        if (Animal.Figure is { } figure && ModelRenderer.BoundsOf(figure) is { } bounds)
            Bus.Publish(new EffectMessage(this, new CharmEffect(figure, bounds.Size)));
    }

    protected override void NeedPinClicked()
    {
        if (!InHospital) return;
        Bus.Publish(new FocusMessage(Owner.Spatial.Cell, this));
        Bus.Publish(new ZoomCameraMessage(this, ZoomType.FIXED, 1));
        base.NeedPinClicked();
        pinClicked = true;
    }

    private sealed class CharmEffect(SceneObject figure, Vector3 size)
        : ParticleVisualEffect(default, size * 0.8f, "Charm_Effect02", figure)
    {
        protected override void Prepare(SceneObject particles)
        {
            var (hearts, scale) = (particles.Find<ParticleEmitter>()!, Math.Max(1, MathF.Sqrt(size.Length())));
            (hearts.Radius, hearts.Size) = (hearts.Radius * scale, hearts.Size * scale);
        }
    }
}
