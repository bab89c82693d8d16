/*
 * Keeps the scratches on a patient's coat in step with its Heal_Rehab need. The simulation step, a
 * reset, letting go and a matching plaster all end in ShowScratches, which shows or hides the one
 * Blemish by IsUnserved.
 */
using Halvorn.Core.Input;
using Halvorn.Core.Messages;
using Halvorn.Engine.Rendering;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Needs;
using Halvorn.Fennic.Features.Needs.Panels;
using Halvorn.Fennic.Rendering.Effects;
using Halvorn.Fennic.Ui.Pins;

namespace Halvorn.Fennic.Features.Rehab.Remedies;

/// <summary>Shows scratches on a patient that needs a plaster, until it gets one.</summary>
public class AnimalHealModule(AnimalDataProvider animal, IMessageBus messageBus, IInputManager inputManager, PinModule pins)
    : AnimalNeedModule(animal, messageBus, inputManager, pins)
{
    /// <summary>Up to this health, one of the sets of scratches is left out.</summary>
    private const int LivelyAbove = 50;

    /// <summary>
    /// Drawn once per module, so a patient in low health is spared the same set each time.
    /// </summary>
    private readonly int spareSet = Dice.Shared.Next(MaterialProperty.ScratchSets.Count);
    private int? missingSet;

    public override NeedType NeedType => NeedType.Heal_Rehab;

    private Blemish Scratches => field ??= new(Animal, MaterialProperty.Scratches, ChooseSets);

    public override void UpdateSimulation()
    {
        base.UpdateSimulation();
        ShowScratches();
    }

    public override void ResetNeed(int duration = -1, bool addedAnimalToSharedEnclosure = false)
    {
        base.ResetNeed(duration, addedAnimalToSharedEnclosure);
        // It reads IsUnserved, so it runs after the base call, which may change that.
        ShowScratches();
    }

    public override void LetGo()
    {
        base.LetGo();
        ShowScratches();
    }

    public override void HandleDragOver(object? dragged)
    {
        if (dragged is not Plaster plaster || plaster.Animal != Animal || !IsUnserved) return;
        Animal.PlaySound("animal_heal");
        Bus.Publish(new EffectMessage(this, new ParticleVisualEffect(Animal.Middle(), default, "PatientMended")));
        Relieve();
        ShowScratches();
    }

    private void ShowScratches()
    {
        // Chosen only while the scratches are hidden, so a change in health doesn't alter them
        // once they show. Health 51 gives null, health 50 gives spareSet.
        if (IsUnserved && !Scratches.IsShown) missingSet = Animal.Data.Health > LivelyAbove ? null : spareSet;
        Scratches.Show(IsUnserved);
    }

    private void ChooseSets(Material coat)
    {
        // With null no index matches and each set gets 1; with 1, the second set gets 0 and the
        // others 1.
        foreach (var (index, set) in MaterialProperty.ScratchSets.Index()) coat.Set(set, index == missingSet ? 0f : 1f);
    }
}
