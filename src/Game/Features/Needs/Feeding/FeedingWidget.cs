/*
 * Runs the feeding panel. A ToggleFeedingUIMessage closes it or sets enclosure and trough and
 * opens it, whereupon OnShown fills the three buckets. Each meal that the session claims then
 * brings experience and a step of progress.
 */
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Features.Enclosures.Objects;
using Halvorn.Fennic.Features.Needs.Commands;
using Halvorn.Fennic.Features.Needs.Panels;
using Halvorn.Fennic.Ui.Audio;

namespace Halvorn.Fennic.Features.Needs.Feeding;

/// <summary>Offers three buckets for the animals of an enclosure, or for their trough. The better the food, the more experience.</summary>
public class FeedingWidget : EnclosureWidget
{
    public FeedingBucket ButtonFree = null!, ButtonNormal = null!, ButtonPremium = null!;

    public override NeedType NeedType => NeedType.Food;
    public override string AcceleratePopupTextLocaKey => "popup_accelerate_feeding_text";

    protected override void Init()
    {
        base.Init();
        ListenTo<ToggleFeedingUIMessage>(OnToggle);
        ListenTo<AnimalNeedFulfilledMessage>(OnAnimalFeeded);
        // Every trough is heard here, once, however it was filled.
        ListenTo<TroughChargedMessage>(static _ => Sounds.PlaySound("feed_trough"));
    }

    /// <summary>
    /// Null while no enclosure is set or its owner has no food module.
    /// </summary>
    protected override NeedModule? GetModule() => Enclosure?.Owner?.GetModule<EnclosureNeedFoodModule>();

    protected override BasePaymentRequest CreateAccelerateRequest() => new AccelerateFeedingRequest((EnclosureNeedFoodModule)GetModule()!);

    protected override void OnShown()
    {
        base.OnShown();
        OfferFood(patient: null, ButtonFree, ButtonNormal, ButtonPremium);
    }

    private void OnToggle(ToggleFeedingUIMessage message)
    {
        // Hides first even if it is to show, so a panel open for one enclosure closes before
        // another's data replaces it.
        ToggleVisible(false);
        if (!message.Visible) return;

        SetEnclosure(message.Enclosure);
        // Set to null when the animals are fed directly, so the trough of an earlier opening
        // doesn't linger.
        Trough = message.IsTrough ? message.Enclosure.Container?.GetContainedModules<FeedingTroughModule>().FirstOrDefault() : null;
        ToggleVisible(true);
    }

    private void OnAnimalFeeded(AnimalNeedFulfilledMessage message)
    {
        // Meals are heard from any animal. With no session the result is null, which is ignored
        // just like a refused claim.
        if (Session?.Claim(message) != true) return;
        PlaySmallXpEffects(message.Animal.Middle());
        ProgressNeed(message.Animal.Middle(), message.Animal);
    }
}
