/*
 * Runs a trough from filling to display. A bucket dropped on it leads to Charge, which has the
 * payment manager carry out the request before it shows the effect and publishes the message.
 * ValidateCharges empties a trough whose filling no longer suits the residents, then works out the
 * food again. Food and charges together make up the visual state, so a change to either raises
 * OnStateChanged. The trough also follows the container it stands in, because animals that come or
 * go can change the food.
 */
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Needs;
using Halvorn.Fennic.Features.Needs.Feeding;
using Halvorn.Fennic.Park.Factories;
using Halvorn.Fennic.Rendering.Cameras;
using Halvorn.Fennic.Rendering.VisualStates;
using Halvorn.Fennic.Rules.Needs;
using Halvorn.Fennic.Ui.Pins;

namespace Halvorn.Fennic.Features.Enclosures.Objects;

/// <summary>A trough: the player fills it from a bucket, and it shows what its animals eat for as long as that lasts.</summary>
public class FeedingTroughModule(EnclosureObjectDataProvider dataProvider, IMessageBus bus, IFactoryManager factories, PinModule pins)
    : EnclosureObjectChargeModule(dataProvider, bus, NeedType.Food, NeedType.Food_Rehab, pins), IVisualStateProvider
{
    /// <summary>
    /// The container subscribed to at present. It is remembered because DataProvider.Container
    /// already gives the new one when the enclosure has changed.
    /// </summary>
    private EnclosureContainerModule? watched;

    public event VisualStateChangedEvent? OnStateChanged;

    public AnimalFoodType CurrentFoodType { get; private set; }

    /// <summary>
    /// An enclosure without animals wants no filling, nor does a trough that stands in none.
    /// </summary>
    protected internal override bool WantsCharges => base.WantsCharges && DataProvider.Container is { ContainsAnimals: true };

    /// <summary>
    /// An empty trough has no food state at all, whatever CurrentFoodType still says.
    /// </summary>
    public bool HasVisualState(string flag) => Charges > 0 && flag.Equals($"{CurrentFoodType}", StringComparison.OrdinalIgnoreCase);

    /// <summary>How many helpings of a food it holds.</summary>
    public int GetChargeGain(PriceOptionType food) => Charging.FoodGain(food, DataProvider.IsForPatients);

    /// <summary>What it costs to fill it for the animals that live there now.</summary>
    public VOPrice GetPrice(PriceOptionType food)
    {
        var (amount, currency) = NeedPrices.OfTrough(Home.Around(DataProvider), DataProvider.EnclosureTypeKey, food, Charging);
        return new(amount, currency);
    }

    /// <summary>The player fills it, if he can pay and somebody would eat it.</summary>
    public void Charge(PriceOptionType food, IBasePrice? price)
    {
        // Asked before the payment, so nothing is paid where nobody eats. The first animal also
        // names the species in the request.
        if (Animals.FirstOrDefault() is not { } eater) return;
        var request = new ChargeFeedingTroughRequest(price, this, food, eater.TemplateName);
        if (!ServiceLocator.GetService<IPaymentManager>().ExecuteRequest(request)) return;
        ShowEffect($"TroughEffect_{CurrentFoodType}");
        Bus.Publish(new TroughChargedMessage(this, this));
    }

    public override void HandleDragOver(object? dragged)
    {
        // A bucket that does not fit is ignored and not passed on to the base. It has to belong to
        // this trough and this enclosure, and the trough must be empty: with 1 charge left,
        // nothing happens.
        if (dragged is not FeedingBucket bucket) base.HandleDragOver(dragged);
        else if (Charges < 1 && bucket.Trough == this && bucket.Enclosure?.Owner == EnclosureEntity)
            Charge(bucket.PriceOption, bucket.PriceDisplay.Price);
    }

    public override void ValidateCharges()
    {
        // This order matters: the first step may rewrite ChargedAnimal, from which the second
        // reads the food.
        UpdateChargesAndXpFactor();
        UpdateFoodType();
    }

    /// <summary>Throws away what was meant for another species.</summary>
    public void UpdateChargesAndXpFactor()
    {
        if (EnclosureEntity is null || !Charging.IsStale(Data.ChargedAnimal, Home.Around(DataProvider))) return;
        // Charges and factor go back to 0 and 1 together, as both came with the old filling.
        // Recording the new species gives the next check something to compare with.
        SetCharges(0);
        SetXpFactor(1);
        Data.ChargedAnimal = Animals.First().TemplateName;
    }

    public void UpdateFoodType()
    {
        if (DataProvider.Container is not { } enclosure) return;
        var filledFor = factories.GetFactory<AnimalFactory>()!.Templates.GetTemplate(Data.ChargedAnimal ?? "");
        // With a single species, the food it was filled for decides. With several, or with an
        // unknown species, the distinct foods of the residents do.
        List<AnimalFoodType> foods = enclosure.MultiSpecies || filledFor is null
            ? [.. Animals.Select(static animal => animal.Template.FoodType).Distinct()]
            : [filledFor.FoodType];
        // Two species that eat the same leave one entry and show that food, except in the
        // hospital, where several species always count as mixed. With no entry at all, the last
        // food stays.
        if (foods.Count > 1 || enclosure.MultiSpecies && InHospital) CurrentFoodType = AnimalFoodType.Mixed;
        else if (foods is [var only]) CurrentFoodType = only;
        OnStateChanged?.Invoke();
    }

    protected override void EnclosureEntityChanged()
    {
        // The old container has to be let go before the field is overwritten, or its changes would
        // go on updating this trough.
        watched?.RegisteredEntitiesChanged -= UpdateFoodType;
        watched = DataProvider.Container;
        watched?.RegisteredEntitiesChanged += UpdateFoodType;
        UpdateFoodType();
    }

    protected override void OnChargesChanged()
    {
        base.OnChargesChanged();
        // HasVisualState depends on the charges too, so listeners have to ask again.
        OnStateChanged?.Invoke();
    }

    protected override PinConfig CreateNeedPinConfig() => new("animal_feeding") { IconName = "icon_trog", Depth = 0, ClickOnPress = true };

    protected override void OnNeedPinClicked()
    {
        var enclosure = EnclosureEntity!.GetModule<EnclosureDataProvider>()!;
        if (InHospital) Bus.Publish(new ToggleAnimalNeedUIMessage(this, visible: true, NeedType, Animals.First(), enclosure, this));
        else Bus.Publish(new ToggleFeedingUIMessage(this, visible: true, enclosure, isTrough: true));
        var place = Owner.Spatial;
        Bus.Publish(new FocusMessage(place.Cell, this, lockInputAfterwards: true, focusedBounds: place.OccupiedCells.Bounds));
    }
}
