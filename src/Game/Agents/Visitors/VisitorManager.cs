/*
 * Keeps the crowd in the player's own park in step with its popularity. Popularity messages set
 * CurrentVisitors, the number aimed at, while the visitors list holds the entities that are really
 * there; each game tick lets in one ticket buyer and sends part of any surplus home. The first
 * crowd is dropped in at once, as soon as both the popularity and the unlocked feature are there.
 * A park switch first settles unpaid tickets, then removes the entities, and the popularity
 * message that follows it resets the state for a new crowd.
 */
using Halvorn.Core.Application;
using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Fennic.Features.Popularity;
using Halvorn.Fennic.Features.Stores;
using Halvorn.Fennic.Features.TicketOffice;
using Halvorn.Fennic.Park;
using Halvorn.Fennic.Park.Factories;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Park.Simulation;
using Halvorn.Fennic.Progress.Unlocking;
using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Rules.Unlocking;

namespace Halvorn.Fennic.Agents.Visitors;

/// <summary>Fills a park with visitors when the player comes, lets newcomers in one by one, and sends the surplus home.</summary>
public sealed class VisitorManager(
    IMessageBus messageBus, IInstanceManager instances, IPopularityManager popularity, IUnlockManager unlocks)
    : InitializableService(messageBus), IVisitorManager
{
    /// <summary>
    /// Static fields are initialised in the order of the text, so the combined list has to stay
    /// below the two it spreads.
    /// </summary>
    public static readonly IReadOnlyList<string>
        VISITOR_TYPES_ADULTS =
            ["visitor_woman_01", "visitor_man_01", "visitor_woman_02", "visitor_man_02", "visitor_woman_03", "visitor_man_03"],
        VISITOR_TYPES_CHILDREN =
            ["visitor_boy_01", "visitor_girl_01", "visitor_boy_02", "visitor_girl_02", "visitor_boy_03", "visitor_girl_03"],
        VISITOR_TYPES = [.. VISITOR_TYPES_ADULTS, .. VISITOR_TYPES_CHILDREN];

    /// <summary>A busy park sells tickets faster than people can step up to the counter. Those beyond this line pay unseen.</summary>
    private const int LongestLine = 24;

    /// <summary>Those who have been let in and not yet sent home, the earliest first.</summary>
    private readonly List<GameEntity> visitors = [];

    private readonly Queue<EntranceVisitorData> pendingEntranceVisitors = [];
    /// <summary>
    /// The first lets the initial crowd drop in just once per reset. The second holds back reports
    /// of changes until the first tick has announced the number.
    /// </summary>
    private bool initialVisitorsSpawned, initialChange;

    /// <summary>
    /// Follows the popularity level and is zero in rehab. It isn't the count of entities, which
    /// catches up over the ticks.
    /// </summary>
    public int CurrentVisitors { get; private set; }

    private bool Unlocked => unlocks.IsFeatureUnlocked(UnlockableFeature.Visitors);

    /// <summary>The player is in a park of his own, and it lets people in.</summary>
    private bool IsOpen => instances.IsOwn && !instances.Switching && Unlocked;

    public int CalcMaxVisitors() => BaseParkManager.InRehab ? 0 : Drawn(instances.Own);

    /// <summary>
    /// A park without ParkData isn't taken for rehab, so its popularity decides.
    /// </summary>
    public int CalcMaxVisitors(Instance instance) => instance.ParkManager.ParkData?.ParkType == ParkType.Rehab ? 0 : Drawn(instance);

    public int CalcMaxVisitors(int popularity) => LevelOf(popularity);

    /// <summary>
    /// The ticket is queued even when the park is closed, and the queue is then emptied at once, so
    /// the price is still reported.
    /// </summary>
    public void SpawnEntranceVisitor(float paidTicketPrice, GameEntity ticketOffice)
    {
        pendingEntranceVisitors.Enqueue(new(paidTicketPrice, ticketOffice));
        if (!IsOpen) LetAllPayUnseen();
    }

    /// <summary>Somebody else's park tells nobody who joins it.</summary>
    public void DebugSpawnVisitor(int count)
    {
        var added = DropInPark(count);
        if (!instances.IsOwn) Bus.Publish(new EntitiesAddedMessage(this, added, SilentEntityManager.LAYER_AGENT));
    }

    protected override void InitializeSelf()
    {
        On<GameTickMessage>(_ => OnGameTick());
        On<PopularityChangedMessage>(OnPopularityChanged);
        On<UnlockedObjectMessage>(OnUnlocked);
        On<ParkMessage>(_ => OnParkFilled());
        On<ParkSwitchStartedMessage>(_ => CloseGate());
        On<ParkSwitchingMessage>(_ => EmptyPark());
        IsInitializedSelf = true;
        ResetVisitorData();

        void On<T>(Action<T> handler) where T : class, IMessage => AddSubscribtionForCleanup(Bus.Subscribe(handler));
    }

    protected override void DeInitializeSelf() => ResetVisitorData();

    private int Drawn(Instance park) => LevelOf(popularity.GetPopularityForInstance(park, ignoreNeed: true));

    private int LevelOf(long amount) => popularity.CalcLevel(amount).CurrentLevel;

    /// <summary>
    /// CurrentVisitors is left as it is, so the next popularity message can still compare with it.
    /// </summary>
    private void ResetVisitorData()
    {
        visitors.Clear();
        pendingEntranceVisitors.Clear();
        (initialVisitorsSpawned, initialChange) = (false, true);
    }

    /// <summary>
    /// The loop's limit falls while i rises: with a surplus of 10, five leave in this tick, and
    /// with 5, three. If nobody may go, i alone ends the loop and the rest wait for a later tick.
    /// </summary>
    private void OnGameTick()
    {
        if (IsOpen)
        {
            // Disposed entities must go first, or they would count towards the surplus.
            visitors.RemoveAll(static visitor => visitor.Disposed);
            if (pendingEntranceVisitors.TryDequeue(out var newcomer)) LetIn(newcomer);
            // The surplus shrinks meanwhile: about half of it goes, so that they don't leave in a column.
            for (var i = 0; i < visitors.Count - CurrentVisitors; i++) SendOneHome();
        }
        // This part runs in a closed park too. Old and new value are the same here, as it
        // announces a starting number and not a change.
        if (!initialChange) return;
        initialChange = false;
        Bus.Publish(new CurrentVisitorsChangedMessage(this, CurrentVisitors, CurrentVisitors));
    }

    private void OnPopularityChanged(PopularityChangedMessage message)
    {
        if (!message.IsOwnPark)
        {
            DropInPark(message.PopularityInfo.CurrentLevel);
            return;
        }
        // A park that is being filled has no popularity yet.
        if (instances.Switching && !message.ParkSwitched) return;
        // The reset has to come before the comparison and the drop below: it silences the report
        // for this message and allows a new initial crowd.
        if (message.ParkSwitched) ResetVisitorData();
        var before = CurrentVisitors;
        CurrentVisitors = BaseParkManager.InRehab ? 0 : message.PopularityInfo.CurrentLevel;
        if (!initialChange && CurrentVisitors != before)
        {
            new VisitorsChangedCommand(before, CurrentVisitors).Execute();
            Bus.Publish(new CurrentVisitorsChangedMessage(this, before, CurrentVisitors));
        }
        // Popularity and unlocking may come in either order. Whichever is second drops the crowd,
        // here or in OnUnlocked.
        if (Unlocked) DropInitialVisitors();
    }

    private void OnUnlocked(UnlockedObjectMessage message)
    {
        if (message.UnlockedObjectId == UnlockableFeature.Visitors && popularity.PopularityLevel is not null) DropInitialVisitors();
    }

    /// <summary>Nobody follows the popularity of another player's park: its visitors come once and stay.</summary>
    private void OnParkFilled()
    {
        if (!instances.IsOwn && Unlocked) DropInPark(CalcMaxVisitors(instances.Current));
    }

    /// <summary>The player sets out, and whoever has yet to pay does so while the till is still there.</summary>
    private void CloseGate()
    {
        LetAllPayUnseen();
        // Those in a queue or still outside the park lose their jobs. Those strolling inside keep
        // theirs.
        foreach (var visitor in visitors)
            if (visitor.GetModule<AgentModule>() is { } agent && (agent.ContainsJob<WaitInQueueJob>() || !visitor.Spatial.Cell.InPark()))
                agent.ClearJobs();
    }

    /// <summary>The player's park lives on while he visits somebody, but it has new visitors when he comes back.</summary>
    private void EmptyPark()
    {
        // Own is used and not Current, since the player's park is the one to empty whichever is
        // being shown. The matches are copied to a list before any is removed.
        var park = instances.Own.EntityManager;
        park.RemoveEntities([.. park.GetEntitiesOfRendererLayer(SilentEntityManager.LAYER_AGENT).Where(VisitorFactory.IsVisitor)]);
        visitors.Clear();
    }

    private void DropInitialVisitors()
    {
        if (initialVisitorsSpawned || BaseParkManager.InRehab || !instances.IsOwn) return;
        initialVisitorsSpawned = true;
        DropInPark(CurrentVisitors);
        Bus.Publish(new InitialVisitorsSpawnedMessage(this));
    }

    /// <summary>
    /// The collection expression runs through the cells at once, so the visitors exist when this
    /// returns.
    /// </summary>
    private List<GameEntity> DropInPark(int count) =>
        [.. instances.Current.PathManager.DrawStrollingCells(count).Select(cell => Add(cell.X, cell.Y))];

    private void LetIn(EntranceVisitorData newcomer)
    {
        // The pattern fails for a missing counter as well as for a full line: with 23 waiting the
        // newcomer walks in, with 24 he pays unseen.
        if (EnterParkJob.CounterOf(newcomer.TicketOffice) is not { QueueLength: < LongestLine })
        {
            Pay(newcomer);
            return;
        }
        var visitor = Add(ParkGate.Arrival.X, ParkGate.Arrival.Y);
        visitor.GetModule<AgentModule>()!.AddBehaviourJob(new EnterParkJob(newcomer.TicketOffice, Bus, newcomer.TicketPrice, visitor));
    }

    private void LetAllPayUnseen()
    {
        while (pendingEntranceVisitors.TryDequeue(out var newcomer)) Pay(newcomer);
    }

    private void Pay(EntranceVisitorData newcomer) => Bus.Publish(new ReachedTicketOfficeMessage(this, newcomer.TicketPrice));

    private GameEntity Add(int x, int y)
    {
        var visitor = ServiceLocator.GetService<IFactoryManager>().GetFactory<VisitorFactory>()!
            .CreateEntity(VISITOR_TYPES[Dice.Shared.Next(VISITOR_TYPES.Count)], new VisitorData());
        visitor.Spatial.MoveTo(x, y);
        visitor.Spatial.Rotation = Dice.Shared.Next(360);
        instances.Current.EntityManager.AddEntity(visitor);
        // Visitors of another player's park aren't listed, so they are never counted as surplus or
        // sent home.
        if (instances.IsOwn) visitors.Add(visitor);
        return visitor;
    }

    private void SendOneHome()
    {
        // The list runs from the earliest, so Find takes the one who has been here longest among
        // those free to go.
        if (visitors.Find(MayGo) is not { } visitor) return;
        // He is off the list while he still walks out, so he no longer counts and can't be chosen
        // twice.
        visitors.Remove(visitor);
        visitor.GetModule<AgentModule>()!.AddBehaviourJob(new LeaveParkJob());

        static bool MayGo(GameEntity visitor) => visitor.Spatial.Cell.InPark() && visitor.GetModule<AgentModule>() is { } agent
            && !agent.ContainsJob<WaitInQueueJob>() && !agent.ContainsJob<BuyAtStoreJob>();
    }
}
