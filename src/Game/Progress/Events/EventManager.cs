using Halvorn.Engine.Logging;

namespace Halvorn.Fennic.Progress.Events;

/// <summary>Answers from the player's list of events. It does not follow the calendar yet, so none begins or ends.</summary>
public class EventManager : IEventManager
{
    private readonly List<IUserEvent> currentEvents = [];

    public IReadOnlyList<IUserEvent> CurrentEvents => currentEvents;
    public List<VOEventReward> EventShop { get; } = [];

    /// <summary>How the wizard is made, by the exact class of the template.</summary>
    protected Dictionary<Type, Func<IEventWizard>> Wizards { get; } = [];

    private IEnumerable<IEventTemplate> CurrentTemplates => currentEvents.Select(static each => each.Template).OfType<IEventTemplate>();

    public IEventWizard GetEventWizard(IEventTemplate template)
    {
        var wizard = Wizards[template.GetType()]();
        wizard.SetTemplate(template);
        return wizard;
    }

    public void AddNewEvent(IUserEvent userEvent) => currentEvents.Add(userEvent);

    public IEventTemplate? GetEventTemplate(string id)
    {
        var template = GetUserEvent(id)?.Template;
        if (template is null) Log.Warning($"Failed to find Template for Event {id}");
        return template;
    }

    public IUserEvent? GetUserEvent(string id) => currentEvents.Find(each => each.EventId == id);

    public bool IsEventActive(string id) => currentEvents.Exists(each => each.EventId == id && each.Active);

    public IEnumerable<T> GetActiveDiscountsOfType<T>() where T : IEventDiscount =>
        CurrentTemplates.OfType<DiscountEvent>().SelectMany(static sale => sale.GetDiscountsOfType<T>());

    public IEnumerable<T> GetActiveXpBonusOfType<T>() where T : IEventXpBonus =>
        CurrentTemplates.OfType<XpEvent>().SelectMany(static each => each.GetXpBoniOfType<T>());

    public IEnumerable<T> GetActiveGuildXpBonusOfType<T>() where T : IEventXpBonus =>
        CurrentTemplates.OfType<XpEvent>().Where(static each => each.IsGuildEvent).SelectMany(static each => each.GetXpBoniOfType<T>());

    public T? GetActiveEventTemplate<T>() where T : class, IEventTemplate => CurrentTemplates.OfType<T>().FirstOrDefault();

    public virtual void RefreshEvents() { }
}
