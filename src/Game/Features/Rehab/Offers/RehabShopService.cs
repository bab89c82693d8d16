/*
 * Keeps the current offer and leads the player through each purchase from it. Offers come in with
 * the user data, with a park simulation and with the answers to purchases, and every change is
 * announced so that the window can draw itself anew. A purchase builds its request first, then
 * asks the player, and changes the offer here only once the payment manager has accepted the
 * request.
 */
using Halvorn.Core.Messages;
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Park.Simulation;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Features.Rehab.Offers;

/// <inheritdoc cref="IRehabShopService"/>
public class RehabShopService : IRehabShopService
{
    private readonly IMessageBus bus;
    private readonly IPaymentManager payments;

    public RehabShopService(IMessageBus bus, IPaymentManager payments)
    {
        (this.bus, this.payments) = (bus, payments);
        // User data replace the offer even with null, whereas a simulation without an offer leaves
        // the present one alone.
        bus.Subscribe<UserDataReceivedMessage>(message => CurrentOffer = message.UserData.RehabShopOffer);
        bus.Subscribe<ParkBackendSimulationMessage>(message =>
        {
            if (message.Simulation.RehabShopOffer is { } offer) CurrentOffer = offer;
        });
    }

    public virtual VORehabShopOffer? CurrentOffer
    {
        get;
        set
        {
            // Check throws for a product that is no animal. It runs before the field is set, so a
            // bad offer leaves the old one in place and isn't announced.
            value?.Offers.ForEach(static item => item.Check());
            field = value;
            Announce();
        }
    }

    public bool HasValidOffer => CurrentOffer.IsValid();

    public void ShowOffer() => bus.Publish(new Navigate(
        this, typeof(RehabShopWindow), mode: WindowMode.ShowBalance | WindowMode.ShowAdvisor, windowAction: new RehabShopWindowAction()));

    public virtual void RerollOffer()
    {
        // The price is worked out as the question opens. Once the request is accepted the offer
        // becomes null, and the places stay empty until the answer brings new patients.
        if (CurrentOffer is { } offer)
            Ask(new RerollRehabShopRequest(offer.CalculateRerollCost()), "reroll_rehab_offer", () => CurrentOffer = null);
    }

    public virtual void BuyOfferItem(MongoId productTemplateId)
    {
        // An unknown id, a missing offer and a patient already bought all end here without a
        // question.
        if (CurrentOffer?.Offers.Find(item => item.Id == productTemplateId) is not { WasBought: false } patient) return;
        // The request notes the start of the offer when it is made. Made before the questions, it
        // can tell afterwards whether the offer has changed in the meantime.
        var request = new BuyRehabShopOfferRequest(patient);
        // Two questions follow each other: ParkQuestion is given what the player would get, and
        // the one about the price comes from its callback.
        ParkQuestion.Ask([patient.Purchase], () => Ask(
            request, "buy_rehab_offer", () => MarkBought(item => item.Id == patient.Id), patient.ProductTemplate));
    }

    public virtual void BuyAllItems()
    {
        if (CurrentOffer is not { } offer) return;
        var request = new BuyAllRehabShopOffersRequest(offer);
        ParkQuestion.Ask(offer.Offers.Select(static patient => patient.Purchase), () => Ask(
            request, "buy_all_rehab_offers", () => MarkBought(_ => true)));
    }

    /// <summary>The offer may have come again while the player was asked, and the request knows only the one before.</summary>
    private void MarkBought(Predicate<VORehabShopOfferItem> bought)
    {
        // Patients are looked up in the offer of this moment. Setting WasBought on them doesn't
        // pass through the setter of CurrentOffer, so the change has to be announced by hand.
        CurrentOffer?.Offers.FindAll(bought).ForEach(static item => item.WasBought = true);
        Announce();
    }

    /// <param name="patient">Named and shown, if it is about one.</param>
    private void Ask(BasePaymentRequest request, string question, Action paid, IProductTemplate? patient = null) => request.ShowConfirmationPopup(
        Loca.Get($"{question}_confirmation_popup_title"),
        Loca.Get($"{question}_confirmation_popup_text", "animal", patient?.Translation ?? ""), _ =>
        {
            // If the manager refuses the request, the offer stays as it was and nothing is
            // announced.
            if (payments.ExecuteRequest(request)) paid();
        }, patient?.Skin ?? "");

    private void Announce() => bus.Publish(new RehabShopOfferChangedMessage(this, CurrentOffer));
}
