/*
 * Opens the feeding panel of the Animal Hospital in one of two ways, and Trough decides which.
 * Without a trough the panel is about the animal of the message; with one it has no animal, and
 * the residents of the enclosure who may use that trough count instead. OnToggleUI sets this up
 * before the panel is shown, and the sums of experience and the camera follow from it.
 */
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Needs;
using Halvorn.Fennic.Features.Needs.Feeding;
using Halvorn.Fennic.Features.Needs.Panels;
using Halvorn.Fennic.Rules.Needs;

namespace Halvorn.Fennic.Features.Rehab.Feeding;

/// <summary>Offers three buckets for one patient, or for a trough of the Animal Hospital.</summary>
public class AnimalFeedingWidget : AnimalWidget
{
    /// <summary>Those who come to eat stay in sight.</summary>
    private const float TroughZoom = 0.6f;

    public FeedingBucket ButtonFree = null!, ButtonNormal = null!, ButtonPremium = null!;

    public override NeedType NeedType => NeedType.Food_Rehab;

    protected override IEnumerable<AnimalDataProvider> Animals => Trough is null ? base.Animals : new Home(Enclosure!).Residents;

    /// <summary>For whom the food is.</summary>
    public IEnumerable<AnimalDataProvider> GetSuitableAnimals() =>
        Animals.Where(animal => Trough is null || new Resident(animal).MayUse(Trough.DataProvider.EnclosureTypeKey));

    /// <summary>
    /// Plain is the part of the reward without extras, where GetXpGainSum takes Total; both go over
    /// the same animals and the same chosen food.
    /// </summary>
    public override int GetBaseXPSum() => RewardOf(GetSuitableAnimals(), Option).Plain;
    public override int GetXpGainSum() => RewardOf(GetSuitableAnimals(), Option).Total;

    protected override void OnToggleUI(ToggleAnimalNeedUIMessage message)
    {
        // Hiding comes first even when the panel is to open, so one that is already open for
        // another patient is closed before its data change.
        ToggleVisible(false);
        if (!message.Visible) return;

        // Trough has to be set before the panel is shown, for Animals, GetSuitableAnimals and
        // Focus all choose by it.
        Trough = message.TroughModule;
        SetAnimal(Trough is null ? message.Animal : null);
        if (Trough is not null) SetEnclosure(message.Enclosure);
        ToggleVisible(true);
    }

    protected override void OnShown()
    {
        base.OnShown();
        OfferFood(Animal, ButtonFree, ButtonNormal, ButtonPremium);
    }

    protected override void CountOpening() { }

    protected override void Focus()
    {
        // A trough has no single patient to look at, so the view goes to the middle of the trough
        // itself.
        if (Trough is null) base.Focus();
        else FocusOn(Trough.Owner.Spatial.CenterCell, Trough.Owner, TroughZoom);
    }
}
