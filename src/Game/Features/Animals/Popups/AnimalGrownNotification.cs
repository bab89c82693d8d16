using Halvorn.Core.Entities;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Constants;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Economy;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Features.Animals.Growth;
using Halvorn.Fennic.Rules.Animals;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Features.Animals.Popups;

/// <summary>Lets the babies grow up that have come of age, or keeps them small for diamonds.</summary>
public class AnimalGrownNotification : AnimalViewNotification<AnimalGrownNotification, AnimalGrownNotificationData>
{
    public PriceDisplayConfig ExtendPrice = null!, AllExtendPrice = null!;

    /// <summary>Where the second option stands, with its prices.</summary>
    public List<SceneObject> ExtendOptions { get; } = [];

    protected override string Title => Loca.Get("text_animal_grown_confirmation", "animalName", NameOf(First));
    protected override string QueueText => Loca.Get("multiple_growth_notification_text", "number", $"{Queue.QueueCount}");

    protected override void ProcessData(AnimalGrownNotificationData data)
    {
        // It may have grown up in another way while the popup waited for its turn.
        if (data.Animal?.Data.AdultTime is null) data.Animal = null;
        base.ProcessData(data);
        foreach (var option in ExtendOptions) option.ActiveSelf = data.ShowExtendTimeOption;
    }

    protected override void OnRefresh() => (ExtendPrice.Price, AllExtendPrice.Price) =
        (ExtendBabyTimeRequest.GetPrice(First), ExtendMultipleBabyTimeRequest.GetPrice(Queue.QueuedAnimals));

    /// <summary>It is small until the player lets it grow. Only testers show one that has grown already.</summary>
    protected override GameEntity CreateViewEntity(AnimalDataProvider animal) =>
        animal.Data.AdultTime is null ? base.CreateViewEntity(animal) : AnimalPedestal.ModelOf(animal, AnimalGrowthModule.BabyState);

    protected override void OnOption1ChosenSingle()
    {
        base.OnOption1ChosenSingle();
        GrowthOf(First).GrowUp();
        EntityViews[0].ShowGrown();
        Confirm();
    }

    protected override void OnOption1ChosenAll()
    {
        var babies = Queue.QueuedAnimals.ToList();
        base.OnOption1ChosenAll();
        new GrowMultipleAnimalCommand(babies).Execute();
        foreach (var baby in babies) GrowthOf(baby).ChangeToAdult();
        foreach (var view in EntityViews) view.ShowGrown();
        Confirm();
    }

    protected override void OnOption2ChosenSingle() => OfferToExtend(new ExtendBabyTimeRequest(First));

    protected override void OnOption2ChosenAll() => OfferToExtend(new ExtendMultipleBabyTimeRequest(Queue.QueuedAnimals));

    private static AnimalGrowthModule GrowthOf(AnimalDataProvider baby) => baby.Owner.GetModule<AnimalGrowthModule>()!;

    private void Confirm()
    {
        Data.OnConfirm?.Invoke();
        Data.OnConfirm = null;
    }

    /// <summary>
    /// Only a payment takes babies out of the queue, so the popup comes back with all after a no or a refusal. Whoever can't pay may first
    /// go to where diamonds are sold.
    /// </summary>
    private void OfferToExtend(BaseExtendBabyTimeRequest request)
    {
        var data = Data;
        var duration = DateUtils.timeSpanString(new Growing(Const.Number).ExtensionSeconds);
        var canPay = Services.GetService<IBalanceProvider>().HasSufficientBalance(request.SelectedPrice!) == PaymentFailure.None;
        StepAside();
        request.ShowConfirmationPopup(
            Loca.Get("confirm_extend_baby_time_title"), Loca.Get("confirm_extend_baby_time_text", "duration", duration),
            _ => Extend(request, data), icon: "", onClose: () => Return(data, canPay ? PopupFlag.NotDefaultInputMode : PopupFlag.Default));
    }

    private void Extend(BaseExtendBabyTimeRequest request, AnimalGrownNotificationData data)
    {
        if (!Services.GetService<IPaymentManager>().ExecuteRequest(request)) return;
        data.OnExtend?.Invoke();
        data.OnExtend = null;
    }
}
