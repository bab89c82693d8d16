using Halvorn.Fennic.Progress.Events.Discounts;
using Halvorn.Fennic.Progress.Events.Experience;
using Halvorn.Fennic.Progress.Events.Hunts;

namespace Halvorn.Fennic.Progress.Events;

/// <summary>Knows the events that the player takes part in. What they do to a number is asked of the ModifierProvider.</summary>
public interface IEventManager
{
    /// <summary>All that the server knows, also those whose time has not come.</summary>
    IReadOnlyList<IEventTemplate> Templates { get; }

    /// <summary>A new wizard of the template's kind.</summary>
    IEventWizard GetEventWizard(IEventTemplate template);

    void AddNewEvent(IUserEvent userEvent);

    /// <summary>Opens the event's window as soon as no other one is open.</summary>
    void Announce(IEventTemplate template);

    /// <summary>An unknown id is an error.</summary>
    IEventTemplate? GetEventTemplate(string id);

    /// <summary>Whether it runs or has ended.</summary>
    IUserEvent? GetUserEvent(string id);

    /// <summary>Those that have ended stay until their remove date.</summary>
    IReadOnlyList<IUserEvent> CurrentEvents { get; }

    bool IsEventActive(string id);

    /// <summary>Something of it is left for the player: it runs, or has ended and isn't gone yet.</summary>
    bool IsEventOpen(string id);

    /// <summary>What the player has bought with event currency.</summary>
    List<VOEventReward> EventShop { get; }

    IEnumerable<T> GetActiveDiscountsOfType<T>() where T : IEventDiscount;

    IEnumerable<T> GetActiveXpBonusOfType<T>() where T : IEventXpBonus;

    IEnumerable<T> GetActiveGuildXpBonusOfType<T>() where T : IEventXpBonus;

    /// <summary>Starts, ends and drops events whose time has come.</summary>
    void RefreshEvents();

    /// <summary>The first current event of a kind, whether it runs or has ended.</summary>
    T? GetActiveEventTemplate<T>() where T : class, IEventTemplate;
}
