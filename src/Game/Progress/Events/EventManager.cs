/*
 * Keeps the player's list of joined events in step with the server's templates. Receive stores the
 * templates and TakeOver links the player's events to them, so the templates have to arrive first.
 * RefreshEvents is the main pass: it ends, removes and joins events, then notes in due the next
 * date that matters. Simulation ticks, an arriving park and TimedUpdate lead to it. The look-ups
 * for discounts and experience read the same list, and what is special to a kind of event is left
 * to its wizard.
 */
using Halvorn.Core.Application;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Logging;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.App.Constants;
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Templates;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Items.Locks;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Integrations.PushNotifications;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Park.Simulation;
using Halvorn.Fennic.Progress.Events.Boosters;
using Halvorn.Fennic.Progress.Events.Breeding;
using Halvorn.Fennic.Progress.Events.Cashbacks;
using Halvorn.Fennic.Progress.Events.Discounts;
using Halvorn.Fennic.Progress.Events.Donations;
using Halvorn.Fennic.Progress.Events.Doors;
using Halvorn.Fennic.Progress.Events.Experience;
using Halvorn.Fennic.Progress.Events.Hunts;
using Halvorn.Fennic.Progress.Levels;
using Halvorn.Fennic.Rules.Shop;
using Halvorn.Fennic.Social.Guilds;
using Halvorn.Fennic.Ui.Queue;

namespace Halvorn.Fennic.Progress.Events;

/// <summary>Starts, ends and removes the player's events by the server's clock, and answers who asks what runs.</summary>
public partial class EventManager : InitializableService, IEventManager, ITemplateRequester, IUpdatable
{
    private const string MinLevel = "event_min_level";

    private readonly IUserLevelProvider levels;
    private readonly IGameConstants constants;
    private readonly IInstanceManager instances;
    private readonly EventAnnouncements announcements;
    private List<IUserEvent> currentEvents = [];

    /// <summary>The next second at which an event begins, ends or goes; none before the first look.</summary>
    private long? due;

    public EventManager(IMessageBus messageBus, IUserLevelProvider levels, IGameConstants constants, IInstanceManager instances)
        : base(messageBus)
    {
        (this.levels, this.constants, this.instances) = (levels, constants, instances);
        announcements = new(this);
        // The player's record comes before some services are ready.
        messageBus.Subscribe<UserDataReceivedMessage>(message => TakeOver(message.UserData));
    }

    /// <summary>How the wizard is made, by the exact class of the template.</summary>
    protected Dictionary<Type, Func<IEventWizard>> Wizards { get; } = new()
    {
        [typeof(DecoEvent)] = static () => new DecoEventWizard(),
        [typeof(CashbackEvent)] = static () => new CashbackEventWizard(),
        [typeof(DiscountEvent)] = static () => new DiscountEventWizard(),
        [typeof(BreedingEvent)] = static () => new BreedingEventWizard(),
        [typeof(CalendarEvent)] = static () => new CalendarEventWizard(),
        [typeof(BoosterEvent)] = static () => new BoosterEventWizard(),
        [typeof(XpEvent)] = static () => new XpEventWizard(),
        [typeof(AddBreedingChanceEvent)] = static () => new AddBreedingChanceEventWizard(),
        [typeof(GuildDonationEvent)] = static () => new GuildDonationEventWizard(),
    };

    public IReadOnlyList<IEventTemplate> Templates { get; private set; } = [];
    public IReadOnlyList<IUserEvent> CurrentEvents => currentEvents;
    public List<VOEventReward> EventShop { get; private set; } = [];

    /// <summary>Beginners have none.</summary>
    private bool HasEvents => levels.Level is { } level && level.Level >= constants.GetNumber(MinLevel);

    /// <summary>
    /// Leaves out events whose template is unknown. One that has ended still counts until
    /// RefreshEvents removes it.
    /// </summary>
    private IEnumerable<IEventTemplate> CurrentTemplates => currentEvents.Select(static each => each.Template).OfType<IEventTemplate>();

    public ITemplateRequest GetRequest() =>
        new TemplateRequest<EventTemplateSet>((set, _) => Receive(set.Templates), "events", "getEventTemplates");

    /// <summary>
    /// Each call makes a new wizard, so nothing stored in one lasts until the next call. A template
    /// class that is missing from Wizards, even one derived from a listed class, throws
    /// KeyNotFoundException.
    /// </summary>
    public IEventWizard GetEventWizard(IEventTemplate template)
    {
        var wizard = Wizards[template.GetType()]();
        wizard.SetTemplate(template);
        return wizard;
    }

    public void AddNewEvent(IUserEvent userEvent) => currentEvents.Add(userEvent);

    public void Announce(IEventTemplate template) => announcements.Add(template);

    public IEventTemplate? GetEventTemplate(string id)
    {
        var template = GetEventTemplate((MongoId)id);
        if (template is null) Log.Warning($"Failed to find Template for Event {id}");
        return template;
    }

    /// <summary>The same without a complaint about an unknown id.</summary>
    public IEventTemplate? GetEventTemplate(MongoId id) => Templates.FirstOrDefault(template => template.Id == id);

    public IUserEvent? GetUserEvent(string id) => currentEvents.Find(each => each.EventId == id);

    public bool IsEventActive(string id) => currentEvents.Exists(each => each.EventId == id && each.Active);

    /// <summary>
    /// Asks for the remove date and not for Active, so an event that has ended is still open until
    /// then. Without a remove date it stays open, the opposite of how HasCome takes a missing date.
    /// </summary>
    public bool IsEventOpen(string id) =>
        GetUserEvent(id)?.Template is { } template && (template.RemoveDate is not { } end || end > EpochTime.NOW());

    public IEnumerable<T> GetActiveDiscountsOfType<T>() where T : IEventDiscount =>
        CurrentTemplates.OfType<DiscountEvent>().SelectMany(static sale => sale.GetDiscountsOfType<T>());

    public IEnumerable<T> GetActiveXpBonusOfType<T>() where T : IEventXpBonus =>
        CurrentTemplates.OfType<XpEvent>().SelectMany(static each => each.GetXpBoniOfType<T>());

    public IEnumerable<T> GetActiveGuildXpBonusOfType<T>() where T : IEventXpBonus =>
        CurrentTemplates.OfType<XpEvent>().Where(static each => each.IsGuildEvent).SelectMany(static each => each.GetXpBoniOfType<T>());

    public T? GetActiveEventTemplate<T>() where T : class, IEventTemplate => CurrentTemplates.OfType<T>().FirstOrDefault();

    public virtual void RefreshEvents()
    {
        if (!HasEvents) return;

        var now = EpochTime.NOW();
        var gone = new List<IUserEvent>();
        // Works on a copy, so that a command that changes currentEvents can't break the loop.
        // Events without a template have no dates to judge and stay in the list.
        foreach (var joined in currentEvents.Where(static joined => joined.Template is not null).ToList())
        {
            var template = joined.Template!;
            if (joined.Active && HasCome(template.EndDate, now)) new DeactivateEventCommand(joined, template, this).Execute();
            // Nothing is removed before its end, whatever its dates say.
            if (joined.Active || !HasCome(template.RemoveDate, now)) continue;
            // The wizard finds its UserEvent through currentEvents, so it has to run before the
            // event is taken out of the list below.
            GetEventWizard(template).RemoveEvent();
            gone.Add(joined);
        }
        if (gone.Count > 0)
        {
            currentEvents.RemoveAll(gone.Contains);
            Bus.Publish(new EventsChangedMessage(this));
        }
        TryActivateEvent();
        // Comes last, so that events joined just now are counted. It takes the time from the start
        // of the pass: a date that came meanwhile is still noted, and the next TimedUpdate finds
        // it due.
        NoteWhatIsDue(now);
    }

    public void SetUpdater(IUpdater updater) => updater.AddUpdatable(this);

    /// <summary>Prices change in the very second of the date, on both sides.</summary>
    public bool TimedUpdate(float dtime)
    {
        // A comparison with a null due is false, so nothing happens before the first look or after
        // DeInitializeSelf. While the player is in another park or switching, due stays in the
        // past, and the refresh follows as soon as both conditions hold.
        if (due <= EpochTime.NOW().ToLong() && instances is { IsOwn: true, Switching: false }) RefreshEvents();
        return true;
    }

    public bool OnFixedStep(float dtime) => true;

    protected override void InitializeSelf()
    {
        AddSubscribtionForCleanup(Bus.Subscribe<SimTickMessage>(_ =>
        {
            if (instances.IsOwn) RefreshEvents();
        }));
        AddSubscribtionForCleanup(Bus.Subscribe<FreeMomentMessage>(_ => announcements.ShowNext()));
        AddSubscribtionForCleanup(Bus.Subscribe<ParkReceivedMessage>(_ => RefreshEvents()));
        // A player who reaches the minimum level joins the open events at once instead of at the
        // next tick. With a minimum of 5, level 4 returns here and level 5 goes on. Due is noted
        // too, since RefreshEvents did nothing below that level.
        AddSubscribtionForCleanup(Bus.Subscribe<LevelUp>(message =>
        {
            if (message.NewLevel.Level < constants.GetNumber(MinLevel)) return;
            TryActivateEvent();
            NoteWhatIsDue(EpochTime.NOW());
        }));
        AddSubscribtionForCleanup(Bus.Subscribe<GuildReceivedMessage>(_ => Bus.Publish(new EventsChangedMessage(this))));
        AddSubscribtionForCleanup(Bus.Subscribe<SendPushNotificationMessage>(_ => PlanNotifications()));
        ServiceLocator.GetService<IShopManager>().RegisterShopItemProvider(this, ShopItemType.Event);
        ServiceLocator.GetService<IProductManager>().RegisterProductSource(ProductLockReason.EventBreeding, new FavouredColours());
        ServiceLocator.GetService<IPaymentManager>().Shops.Register(CurrencyShop.Event, OpenCurrencyShop, () => CurrencyEvent is not null);
        IsInitializedSelf = true;
    }

    /// <summary>
    /// Without due TimedUpdate no longer refreshes, and windows still waiting to be opened are
    /// dropped.
    /// </summary>
    protected override void DeInitializeSelf()
    {
        due = null;
        announcements.Clear();
        ServiceLocator.GetService<IShopManager>().DeregisterShopItemProvider(this, ShopItemType.Event);
    }

    /// <summary>
    /// A missing date counts as come: a joined event without an end date is ended at the next
    /// refresh.
    /// </summary>
    private static bool HasCome(EpochTime? date, EpochTime now) => date is null || date <= now;

    /// <summary>A guild names its event, and the dates of that, only later.</summary>
    private void Receive(IReadOnlyList<IEventTemplate> templates)
    {
        foreach (var ofGuild in templates.OfType<VOEventTemplate>().Where(static template => template.IsGuildEvent))
            (ofGuild.StartDate, ofGuild.EndDate, ofGuild.RemoveDate) = (null, null, null);
        Templates = templates;
    }

    private void TakeOver(GetUserResponse user)
    {
        // An unknown id is logged and linked to null. The event stays in the list, but
        // RefreshEvents and CurrentTemplates pass it over.
        foreach (var joined in user.Events) joined.Link(GetEventTemplate(joined.EventId));
        (currentEvents, EventShop) = ([.. user.Events], user.EventShop);
    }

    /// <summary>
    /// What is still in his list isn't joined anew, though it may have ended for him before its template does: his dates stay if he travels.
    /// </summary>
    private void TryActivateEvent()
    {
        var now = EpochTime.NOW().ToLong();
        // Only templates with Dates can be joined, which keeps out those that have none yet.
        foreach (var template in Templates)
            if (template is VOEventTemplate { Dates: { } dates } && dates.IsOpen(now) && GetUserEvent($"{template.Id}") is null)
                new ActivateEventCommand(template, this, userEvent: null).Execute();
    }

    private void NoteWhatIsDue(EpochTime now)
    {
        // Joined events' templates are read beside the server's, because their dates may differ
        // for this player.
        var dates = currentEvents.Select(static joined => joined.Template).Concat(Templates).OfType<IEventTemplate>()
            .SelectMany(static template => (EpochTime?[])[template.StartDate, template.EndDate, template.RemoveDate]);
        // Only dates after now count: at 100, the dates 90, 100, 130 and 200 give 130. The cast to
        // long? makes Min return null for an empty sequence, where a plain long would throw.
        due = dates.OfType<EpochTime>().Where(date => date > now).Select(static date => (long?)date.ToLong()).Min();
    }
}
