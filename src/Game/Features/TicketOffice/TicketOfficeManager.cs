/*
 * Earns money for the ticket office on each simulation tick and brings it to the till by way of
 * newcomers. Advance adds the income to PendingMoney, and SellTickets splits that into tickets and
 * sends a visitor for each. ReachedTicketOfficeMessage then leads through Welcome to Pay, which
 * fills the till. While the player visits another park, tickets are paid at once without a
 * visitor.
 */
using Halvorn.Core.Application;
using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Fennic.Agents.Visitors;
using Halvorn.Fennic.App.Constants;
using Halvorn.Fennic.Features.Buildings;
using Halvorn.Fennic.Features.Stores.Tills;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Park.Simulation;
using Halvorn.Fennic.Rules.TicketOffice;
using Halvorn.Fennic.Ui.ParkTexts;
using Halvorn.Fennic.Ui.Sprites;
using SkiaSharp;

namespace Halvorn.Fennic.Features.TicketOffice;

/// <inheritdoc cref="ITicketOfficeManager"/>
public sealed class TicketOfficeManager(IMessageBus messageBus, IVisitorManager visitors, IInstanceManager instances)
    : InitializableService(messageBus), ITicketOfficeManager
{
    /// <summary>In a minute. The more visitors a park draws, the more each of these pays.</summary>
    public const int MAX_VISITORS_TO_SPAWN = 5;

    private BuildingDataProvider? office;

    /// <summary>The part of the pending money that newcomers carry who are on their way.</summary>
    private float moneyInQueue;

    public float CurrentIncreasePerVisitor { get; private set; }
    public GameEntity? TicketOffice => office?.Owner;
    public float PendingMoney { get; private set; }

    private VOTicketOffice? Till => office?.Data.TicketOfficeInfo;

    protected override void InitializeSelf()
    {
        AddSubscribtionForCleanup(Bus.Subscribe<SimTickMessage>(tick => Advance(tick.ParkState)));
        AddSubscribtionForCleanup(Bus.Subscribe<ReachedTicketOfficeMessage>(arrival => Welcome(arrival.PayedTicketPrice)));
        AddSubscribtionForCleanup(Bus.Subscribe<ParkMessage>(_ => FindOffice()));
        IsInitializedSelf = true;
    }

    protected override void DeInitializeSelf() => (office, CurrentIncreasePerVisitor, PendingMoney, moneyInQueue) = (null, 0, 0, 0);

    private void FindOffice()
    {
        // In a foreign park the office of the own park stays as it was found. Otherwise it is
        // looked up afresh, and the pending money is dropped because the server counts it in the
        // till already.
        if (office is not null && !instances.IsOwn) return;
        (PendingMoney, moneyInQueue) = (0, 0);
        office = instances.Own.EntityManager.GetEntitiesOfType(GameEntityTypeZaz.BUILDINGS)
            .Select(static entity => entity.GetModule<BuildingDataProvider>())
            .FirstOrDefault(static building => building?.BuildingType == BuildingType.TICKET_OFFICE);
    }

    private void Advance(ParkState state)
    {
        CurrentIncreasePerVisitor = state.ParkStateData!.TicketOfficeIncreasePerVisitor;
        if (Till is not { } till) return;
        var earned = CurrentIncreasePerVisitor * visitors.CalcMaxVisitors();
        // Pending money is counted along with the till, as it will end up there and takes up room
        // under the cap.
        var income = (float)Admission.Taken(earned, till.Money + PendingMoney, till.MaxMoney);
        // Nobody walked in while the game was away, so the income goes straight into the till.
        if (state.WasOffline)
        {
            till.Money += income;
            return;
        }
        PendingMoney += income;
        // This has to come before the top-up below, which needs the new tickets in moneyInQueue.
        // With a cap of 1000 and 30 in the queue, the till is raised to 970 and the pending money
        // cut to 30.
        SellTickets();
        // What is short of a last ticket would keep the till from ever being full.
        if (income < earned) (till.Money, PendingMoney) = (Math.Max(till.Money, till.MaxMoney - moneyInQueue), moneyInQueue);
    }

    private void SellTickets()
    {
        var present = visitors.CurrentVisitors;
        var newcomers = Math.Min(Const.Get("entering_visitors_percent_per_minute") / 100 * present, MAX_VISITORS_TO_SPAWN);
        // A ticket is worth a minute's income divided among that minute's newcomers. With 1000
        // visitors and 5 newcomers each pays for 200, with 100 and 2 each pays for 50. A price of
        // zero would break the division below, so it ends here.
        if (newcomers <= 0 || Const.Get(Admission.Rate) * 60 * present / newcomers is not (> 0 and var price)) return;
        // Otherwise rounding would hold back the last ticket of a minute.
        for (var tickets = (int)((PendingMoney - moneyInQueue) / price + 0.001f); tickets > 0; tickets--)
        {
            // The queue must grow before Pay runs, because Pay gives out no more than is queued.
            moneyInQueue += price;
            if (instances.IsOwn) visitors.SpawnEntranceVisitor(price, TicketOffice!);
            else Pay(price);
        }
    }

    private void Welcome(float price)
    {
        Pay(price);
        if (instances.IsOwn && TicketOffice is { } building)
            Bus.Publish(new ShowScrollingMessageMessage(
                this, $"{(int)price}", SKColors.White, building.Spatial.CenterCell, icon: IconUtils.GetIcon(Takings.Icon)));
    }

    /// <summary>Nobody pays what the park hasn't earned: he may have set out for another park, or before a restart.</summary>
    private void Pay(float price)
    {
        // A price of 10 with 6 queued and 8 pending pays 6, leaving 2 pending and an empty queue.
        // After a reset both are 0, so a late visitor pays nothing.
        var paid = Math.Min(price, Math.Min(moneyInQueue, PendingMoney));
        Till?.Money += paid;
        (PendingMoney, moneyInQueue) = (PendingMoney - paid, Math.Max(0, moneyInQueue - price));
    }
}
