/*
 * Keeps the trader's figure in step with the current offer, which arrives with the user data or a
 * simulation message. Refresh spawns the figure while the offer is open and removes it otherwise.
 * No clock runs here, so an offer that has run out is noticed at the next Refresh.
 */
using Halvorn.Core.Application;
using Halvorn.Core.Messages;
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Features.Npcs;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Park.Simulation;
using Halvorn.Fennic.Rules.Parks;

namespace Halvorn.Fennic.Economy.PersonalizedOffers;

/// <inheritdoc cref="IPersonalizedOfferManager"/>
public sealed class PersonalizedOfferManager(IMessageBus messageBus, IInstanceManager instances, INPCManager guests)
    : InitializableService(messageBus), IPersonalizedOfferManager
{
    /// <summary>
    /// Null means that no figure stands in the park, and only then does Welcome spawn one.
    /// </summary>
    private NPCDataProvider? trader;

    /// <inheritdoc/>
    public VOPersonalizedOffer? Offer { get; private set; }

    /// <inheritdoc/>
    public void Refresh()
    {
        if (Offer is { IsOpen: true }) Welcome();
        else SayGoodbye();
    }

    protected override void InitializeSelf()
    {
        AddSubscribtionForCleanup(Bus.Subscribe<UserDataReceivedMessage>(message => Offer = message.UserData.PersonalizedOffer));
        AddSubscribtionForCleanup(Bus.Subscribe<PreParkHandledMessage>(_ =>
        {
            // The old figure has to go first: with trader still set, Welcome would return early
            // and the new park would have none.
            SayGoodbye();
            Refresh();
        }));
        // The park that the player comes home to from a friend is there already.
        AddSubscribtionForCleanup(Bus.Subscribe<ParkSwitchedMessage>(_ => Refresh()));
        AddSubscribtionForCleanup(Bus.Subscribe<ParkBackendSimulationMessage>(news => Take(news.Simulation.PersonalizedOffer)));
        IsInitializedSelf = true;
    }

    protected override void DeInitializeSelf() => (trader, Offer) = (null, null);

    /// <summary>The same offer comes again and again; here it may be ahead of the server's.</summary>
    private void Take(VOPersonalizedOffer? offer)
    {
        // An offer with a known Id is dropped, because the one held here may have items marked as
        // sold that the newcomer still shows as unsold. Null doesn't end an offer either; its end
        // date does, or its last sale.
        if (offer is not null && offer.Id != Offer?.Id)
        {
            SayGoodbye();
            Offer = offer;
        }
        Refresh();
    }

    private void Welcome()
    {
        // Whenever a condition fails, trader stays null, so a later Refresh tries again.
        if (trader is not null || !instances.IsOwn) return;
        if (instances.Current.ParkManager is not { ParkData: { } park, ParkTemplate: { Type: not ParkType.Rehab } kind }) return;
        var figure = guests.SpawnNPC(new NPCData
        {
            Id = MongoId.CreateNew(), npc_id = Offer!.NpcId, ParkId = park.Id, ParkTemplateId = $"{kind.Id}",
        });
        figure?.AddModule(new TraderModule(Bus));
        trader = figure?.GetModule<NPCDataProvider>();
    }

    private void SayGoodbye()
    {
        if (trader is null) return;
        guests.RemoveNPC(trader);
        // He may have gone with his park already.
        trader.Owner?.EntityManager?.RemoveEntity(trader.Owner);
        trader = null;
    }
}
