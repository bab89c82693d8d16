using Halvorn.Engine.Layout;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Enclosures.Objects;
using Halvorn.Fennic.Features.Needs;
using Halvorn.Fennic.Features.Needs.Feeding;
using Halvorn.Fennic.Features.Needs.Panels;
using Halvorn.Fennic.Rules.Needs;

namespace Halvorn.Fennic.Features.Rehab.Feeding;

/// <summary>Offers three buckets for one patient, or for a trough of the Animal Hospital.</summary>
public class AnimalFeedingWidget : AnimalWidget
{
    private FeedingTroughModule? trough;

    public FeedingBucket ButtonFree = null!, ButtonNormal = null!, ButtonPremium = null!;

    public override NeedType NeedType => NeedType.Food_Rehab;

    protected override IEnumerable<AnimalDataProvider> Animals => trough is null ? base.Animals : new Home(Enclosure!).Residents;
    protected override bool IsWanted => trough is null ? base.IsWanted : trough is { Owner: not null, Charges: < 1 };
    protected override string InstructionKey => trough is null ? base.InstructionKey : "need_panel_trough";

    [Operation]
    public void FeedingStarted(FeedingBucket bucket) => ItemTaken(bucket);

    /// <summary>For whom the food is.</summary>
    public IEnumerable<AnimalDataProvider> GetSuitableAnimals() =>
        Animals.Where(animal => trough is null || new Resident(animal).MayUse(trough.DataProvider.EnclosureTypeKey));

    public override int GetBaseXPSum() => RewardOf(GetSuitableAnimals(), Option).Plain;
    public override int GetXpGainSum() => RewardOf(GetSuitableAnimals(), Option).Total;

    protected override void Init()
    {
        base.Init();
        ListenTo<TroughChargedMessage>(message =>
        {
            if (message.Trough == trough) FinishAfterDelay(FinishDelay, playEffects: false);
        });
    }

    protected override void OnToggleUI(ToggleAnimalNeedUIMessage message)
    {
        ToggleVisible(false);
        if (!message.Visible) return;

        trough = message.TroughModule;
        SetAnimal(trough is null ? message.Animal : null);
        if (trough is not null) SetEnclosure(message.Enclosure);
        ToggleVisible(true);
    }

    protected override bool IsOwn(AnimalNeedFulfilledMessage message) => trough is null && base.IsOwn(message);

    protected override void OnShown()
    {
        base.OnShown();
        Progress.Object.ActiveSelf = XpLabel.Object.Parent!.ActiveSelf = ButtonFastForward.Object.ActiveSelf = trough is null;
        Fill(ButtonFree, PriceOptionType.Free);
        Fill(ButtonNormal, PriceOptionType.Normal);
        Fill(ButtonPremium, PriceOptionType.Premium);
        OfferItems(ButtonFree, "hint_food_selection", trough is null ? null : "hint_refill_feeding_trough");
    }

    protected override void CountOpening() { }

    protected override void Focus()
    {
        if (trough is null) base.Focus();
        else FocusOn(trough.Owner.Spatial.CenterCell, trough.Owner);
    }

    private void Fill(FeedingBucket bucket, PriceOptionType food) => bucket.SetData(
        trough?.GetPrice(food) ?? PriceOf(food), $"x{NeedXp.ByOption(1, NeedType.Key, food)}", food, Enclosure, Animal, trough is not null,
        trough);
}
