using Halvorn.Engine.Layout;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Features.Enclosures.Objects;
using Halvorn.Fennic.Features.Needs.Commands;
using Halvorn.Fennic.Features.Needs.Panels;
using Halvorn.Fennic.Rules.Needs;
using Halvorn.Fennic.Ui.Audio;

namespace Halvorn.Fennic.Features.Needs.Feeding;

/// <summary>Offers three buckets for the animals of an enclosure, or for their trough. The better the food, the more experience.</summary>
public class FeedingWidget : EnclosureWidget
{
    private FeedingTroughModule? trough;

    public FeedingBucket ButtonFree = null!, ButtonNormal = null!, ButtonPremium = null!;

    public override NeedType NeedType => NeedType.Food;
    public override string AcceleratePopupTextLocaKey => "popup_accelerate_feeding_text";

    protected override bool IsWanted => trough is null ? base.IsWanted : trough is { Owner: not null, Charges: < 1 };
    protected override string InstructionKey => trough is null ? base.InstructionKey : "need_panel_trough";

    [Operation]
    public void FeedingStarted(FeedingBucket bucket) => ItemTaken(bucket);

    protected override void Init()
    {
        base.Init();
        ListenTo<ToggleFeedingUIMessage>(OnToggle);
        ListenTo<AnimalNeedFulfilledMessage>(OnAnimalFeeded);
        ListenTo<TroughChargedMessage>(OnTroughCharged);
    }

    protected override NeedModule? GetModule() => Enclosure?.Owner?.GetModule<EnclosureNeedFoodModule>();

    protected override BasePaymentRequest CreateAccelerateRequest() => new AccelerateFeedingRequest((EnclosureNeedFoodModule)GetModule()!);

    protected override void OnShown()
    {
        base.OnShown();
        Progress.Object.ActiveSelf = XpLabel.Object.Parent!.ActiveSelf = ButtonFastForward.Object.ActiveSelf = trough is null;
        InitPrice(ButtonFree, PriceOptionType.Free);
        InitPrice(ButtonNormal, PriceOptionType.Normal);
        InitPrice(ButtonPremium, PriceOptionType.Premium);
        OfferItems(ButtonFree, "hint_food_selection", trough is null ? null : "hint_refill_feeding_trough");
    }

    private void OnToggle(ToggleFeedingUIMessage message)
    {
        ToggleVisible(false);
        if (!message.Visible) return;

        SetEnclosure(message.Enclosure);
        trough = message.IsTrough ? message.Enclosure.Container?.GetContainedModules<FeedingTroughModule>().FirstOrDefault() : null;
        ToggleVisible(true);
    }

    private void InitPrice(FeedingBucket bucket, PriceOptionType food)
    {
        var (amount, currency) = NeedPrices.OfHelping(new Home(Enclosure!).Animals, NeedType.Key, food);
        var price = trough?.GetPrice(food) ?? new VOPrice(amount, currency);
        bucket.SetData(price, $"x{NeedXp.ByOption(1, NeedType.Key, food)}", food, Enclosure, animal: null, trough is not null, trough);
    }

    private void OnAnimalFeeded(AnimalNeedFulfilledMessage message)
    {
        if (Session?.Claim(message) != true) return;
        PlaySmallXpEffects(message.Animal.Middle());
        ProgressNeed(message.Animal.Middle(), message.Animal);
    }

    /// <summary>Every trough is heard here, once, however it was filled.</summary>
    private void OnTroughCharged(TroughChargedMessage message)
    {
        Sounds.PlaySound("feed_trough");
        if (message.Trough == trough) FinishAfterDelay(FinishDelay, playEffects: false);
    }
}
