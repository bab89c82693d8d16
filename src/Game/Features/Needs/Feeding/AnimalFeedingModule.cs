/*
 * Turns a bucket dragged over an animal into a meal. HandleDragOver checks the bucket against the
 * animal, ends the need, plays the effects and publishes the message that FeedingWidget and the
 * running drag react to.
 */
using Halvorn.Core.Input;
using Halvorn.Core.Messages;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Needs.Panels;
using Halvorn.Fennic.Rendering.Effects;
using Halvorn.Fennic.Ui.Pins;

namespace Halvorn.Fennic.Features.Needs.Feeding;

/// <summary>Lets a hungry animal eat from the player's bucket. For a patient it is the timer of its hunger too.</summary>
public class AnimalFeedingModule(AnimalDataProvider animal, IMessageBus messageBus, IInputManager inputManager, PinModule pins)
    : AnimalNeedModule(animal, messageBus, inputManager, pins)
{
    public override NeedType NeedType => NeedType.Food_Rehab;

    public override void HandleDragOver(object? dragged)
    {
        var need = InHospital ? NeedType.Food_Rehab : NeedType.Food;
        if (dragged is not FeedingBucket bucket || !Animal.Data.ActiveNeeds.GetValueOrDefault(need)) return;
        // Outside the hospital the bucket must come from this animal's own enclosure, and that
        // must have no trough. A null Container fails the pattern too, so nothing is eaten then.
        if (!InHospital && (bucket.Enclosure?.Owner != Animal.EnclosureEntity || Container is not { ContainsTrough: false })) return;

        // Goes before the message, since FeedingInputMode answers that by rebuilding its targets
        // from ActiveNeeds.
        Animal.ToggleNeed(need, needActive: false, forceDefaultState: true, showHappyIfNeedInactive: false);
        Eat();
        Bus.Publish(new AnimalNeedFulfilledMessage(this, Animal, need));
    }

    protected override void NeedPinClicked() =>
        Bus.Publish(new ToggleAnimalNeedUIMessage(this, visible: true, NeedType, Animal, Container?.DataProvider));

    /// <summary>
    /// A patient shows no pin while its container has a trough for its enclosure type; outside the
    /// hospital the base alone decides.
    /// </summary>
    protected override bool CanShowPin() =>
        base.CanShowPin() && !(InHospital && Container?.ContainsTroughForEnclosureType(Animal.Template.AllowedEnclosureType) == true);

    private void Eat()
    {
        Animal.PlaySound("animal_eat");
        var crumbs = new ParticleVisualEffect(Animal.Middle(), default, $"TroughEffect_{Animal.Template.FoodType}");
        Bus.Publish(new EffectMessage(this, crumbs));
        Animal.Perform("default_eat", AnimalDataProvider.HappyAnimation);
    }
}
