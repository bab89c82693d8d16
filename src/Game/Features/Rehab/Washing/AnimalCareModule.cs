/*
 * Shows dirt on a patient while its Care_Rehab need stands and it hasn't been washed. IsDirty,
 * made of HasNeed and WashedAmount, decides both whether the sponge has an effect and whether
 * ShowDirt keeps the coat's blemish and the dust particles. A newly set need or LetGo puts the
 * count back to 0.
 */
using Halvorn.Core.Input;
using Halvorn.Core.Messages;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Needs;
using Halvorn.Fennic.Features.Needs.Panels;
using Halvorn.Fennic.Rendering.Effects;
using Halvorn.Fennic.Ui.Pins;

namespace Halvorn.Fennic.Features.Rehab.Washing;

/// <summary>Makes a patient muddy from time to time, until the player's sponge comes by.</summary>
public class AnimalCareModule(AnimalDataProvider animal, IMessageBus messageBus, IInputManager inputManager, PinModule pins)
    : AnimalNeedModule(animal, messageBus, inputManager, pins)
{
    private readonly Blemish dirt = new(animal, MaterialProperty.Dirt);
    private SceneObject? dirtEffect;

    public override NeedType NeedType => NeedType.Care_Rehab;

    /// <summary>How often it has been washed since it got dirty. Once is enough.</summary>
    public int WashedAmount { get; private set; }

    public bool IsDirty => HasNeed && WashedAmount == 0;

    public override void UpdateSimulation()
    {
        base.UpdateSimulation();
        ShowDirt();
    }

    public override void ResetNeed(int duration = -1, bool addedAnimalToSharedEnclosure = false)
    {
        base.ResetNeed(duration, addedAnimalToSharedEnclosure);
        ShowDirt();
    }

    public override void SetNeed(EpochTime? time)
    {
        base.SetNeed(time);
        WashedAmount = 0;
    }

    public override void LetGo()
    {
        // If the need still stands after the base call, ShowDirt makes the patient dirty again.
        WashedAmount = 0;
        base.LetGo();
        ShowDirt();
    }

    public override void HandleDragOver(object? dragged)
    {
        // The dragged object is the widget itself, which AnimalCareWidget passes on as its sponge.
        // Rubbing on over a washed patient does nothing more.
        if (dragged is not AnimalCareWidget || !IsDirty) return;
        // This turns IsDirty false even while HasNeed is still true, so it has to come before
        // ShowDirt.
        WashedAmount++;
        Animal.IsHandlingNeed = true;
        Pins.HidePin(NEED_PIN);
        ShowDirt();
        Animal.PlaySound("schrubben");
        Bus.Publish(new EffectMessage(this, new ParticleVisualEffect(Animal.Middle(), default, "PatientFoam")));
        Relieve();
    }

    private void ShowDirt()
    {
        dirt.Show(IsDirty);
        // While it is dirty, dust is made only if none exists and there is a figure to hang it on.
        // Without a figure, a later call tries again.
        if (!IsDirty)
        {
            if (dirtEffect.Exists()) dirtEffect.Destroy();
        }
        else if (!dirtEffect.Exists() && Animal.Figure is { } figure)
            dirtEffect = Template.Load("effects/DirtAnimalParticles").Create(figure, dust => dust.Layer = figure.Layer);
    }
}
