using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.Events;
using Halvorn.Fennic.Rules.Modifiers;
using Halvorn.Fennic.Rules.Statistics;
using Halvorn.Fennic.Rules.Tasks;
using Halvorn.Fennic.Server.Features.Constants;
using Halvorn.Fennic.Server.Features.Decorations;
using Halvorn.Fennic.Server.Features.Economy;
using Halvorn.Fennic.Server.Features.Levels;
using Halvorn.Fennic.Server.Features.Modifiers;
using Halvorn.Fennic.Server.Features.Parks;
using Halvorn.Fennic.Server.Features.Statistics;
using Halvorn.Fennic.Server.Features.Tasks;
using Halvorn.Fennic.Server.Features.Triggers;

namespace Halvorn.Fennic.Server.Features.Events;

/// <summary>
/// Follows a player's events. His game says when he joins one and when it has seen its end; whether that can be, the calendar says. An event
/// whose end he has slept through waits for him, so that he gets what it owes him.
/// </summary>
internal sealed class PlayerEvents : IFeature
{
    private readonly EventTemplates templates;
    private readonly DecorationKind decorations;
    private readonly TaskTemplates tasks;
    private readonly Payments payments;
    private readonly GameConstants constants;
    private readonly List<GuildDates> guilds = [];

    public PlayerEvents(
        EventTemplates templates, DecorationKind decorations, TaskTemplates tasks, Payments payments, GameConstants constants,
        PlayerModifiers modifiers)
    {
        (this.templates, this.decorations, this.tasks, this.payments, this.constants) = (templates, decorations, tasks, payments, constants);
        modifiers.AddSource(ModifiersOf);
    }

    /// <param name="player">In whose guild it is.</param>
    /// <param name="eventId">Its template.</param>
    /// <param name="asHeard">Whether the guild is meant in which his game believes him.</param>
    public delegate EventDates? GuildDates(Player player, string eventId, bool asHeard);

    /// <summary>Who knows the guilds' events says in its constructor when a player has one.</summary>
    public void AddGuildDates(GuildDates datesOf) => guilds.Add(datesOf);

    /// <summary>With their own dates, for the templates may have gone on to next year's.</summary>
    [UserRecord]
    public IEnumerable<object> Events(Player player) => Current(player).Select(joined => EndWithGuild(player, joined))
        .Select(joined => new { joined.EventId, joined.Active, joined.StartDate, joined.EndDate, joined.RemoveDate });

    [UserRecord]
    public IEnumerable<object> EventShop(Player player) => Current(player)
        .SelectMany(joined => joined.Bought).Select(reward => new { RewardId = reward.Key, BuyAmount = reward.Value });

    [UserRecord]
    public IEnumerable<int> EventCalendarDays(Player player) => Current(player).SelectMany(joined => joined.OpenedDays);

    /// <summary>Those that are over and those that have waited for him are cleared away as soon as he is back in his park.</summary>
    [Refresh]
    public object? ClearOldEvents(Player player)
    {
        foreach (var over in player.Get<Participations>().Events.Where(joined => !joined.Cleared && IsGone(player, joined))) Clear(player, over);
        return null;
    }

    [Command]
    public void ActivateEvent(Player player, string eventId)
    {
        var (row, joined) = (templates[eventId], player.Get<Participations>().Events);
        if (player.Get<Experience>().Level < constants["event_min_level"]) throw new Refusal("The player is too new for events.");
        // Whoever has just been thrown out of his guild may join its event until his game hears of that, and then it ends.
        if (DatesOf(player, row, asHeard: true) is not { } dates || !player.HasCome(At(dates.Start))
            || dates.HasEnded(player.Now.ToUnixTimeSeconds()))
            throw new Refusal($"{eventId} is not on.");
        // A game that starts before the next refresh would hear of the last hunt and clear that away, with the tasks of this one.
        ClearOldEvents(player);
        if (joined.Find(other => other.EventId == eventId) is { } before)
        {
            if (!before.Cleared) throw new Refusal($"The player has joined {eventId} already.");
            joined.Remove(before);
        }

        joined.Add(new()
        {
            EventId = eventId, Since = player.Now, StartDate = At(dates.Start), EndDate = At(dates.End), RemoveDate = At(dates.Remove),
            Bought = templates.RewardsOf(row).ToDictionary(reward => reward.Id, _ => 0),
        });
        if (row.IsCashback) player.Get<PlayerStatistics>().Raise(Tallies.CashbackStarted());
        if (!row.IsHunt) return;
        player.Get<Wallet>()[Currency.Event] = 0;
        foreach (var decoration in player.Parks.SelectMany(park => Of(row, park))) decoration.EventCurrencyDropTime = player.Now;
    }

    [Command]
    public void DeactivateEvent(Player player, string eventId)
    {
        var joined = player.Get<Participations>().Events.Find(joined => joined.EventId == eventId);
        if (joined is not { Active: true } || !player.HasCome(EndWithGuild(player, joined).EndDate)) throw new Refusal($"{eventId} has not come to its end.");
        joined.Active = false;
        if (templates.Find(eventId) is { IsCashback: true } row) PayBack(player, row);
    }

    /// <summary>Those of which something is left. His game learns of one that went while he was away, and clears it away as well.</summary>
    /// <param name="all">To change none of them.</param>
    public IEnumerable<Participation> Current(Player player, Participations? all = null) =>
        (all ?? player.Get<Participations>()).Events.Where(joined => !joined.Cleared && templates.Find(joined.EventId) is not null);

    /// <summary>The player's part in an event of which something is left; otherwise it is refused.</summary>
    public Participation Joined(Player player, string eventId) =>
        Current(player).FirstOrDefault(joined => joined.EventId == eventId && player.Now < joined.RemoveDate)
        ?? throw new Refusal($"The player has no event {eventId}.");

    [Condition(AtMost = true)]
    public bool EventActive(Player player, string eventId) => PartIn(player, eventId) is { Active: true };

    [Condition(AtMost = true)]
    public bool EventFinished(Player player, string eventId) => PartIn(player, eventId) is { Active: false };

    [Condition]
    public bool EventRemoved(Player player, string eventId) => PartIn(player, eventId) is null && templates.Find(eventId) is { } row
        && DatesOf(player, row) is { } dates && dates.IsOver(player.Now.ToUnixTimeSeconds());

    [Condition]
    public int EventRewardBought(Player player, string rewardId) =>
        Current(player, player.Read<Participations>()).Sum(joined => joined.Bought.GetValueOrDefault(rewardId));

    private static DateTimeOffset At(long seconds) => DateTimeOffset.FromUnixTimeSeconds(seconds);

    private static bool IsGone(Player player, Participation joined) => !joined.Active && joined.RemoveDate <= player.Now;

    private Participation? PartIn(Player player, string eventId) =>
        Current(player, player.Read<Participations>()).FirstOrDefault(joined => joined.EventId == eventId && !IsGone(player, joined));

    private EventDates? DatesOf(Player player, EventRow row, bool asHeard = false) => row.IsOfGuild
        ? guilds.Select(datesOf => datesOf(player, row.Id, asHeard)).FirstOrDefault(dates => dates is not null)
        : templates.DatesOf(row, player.Now);

    /// <summary>The event of a guild also ends for whoever has left that guild, be it while he was away.</summary>
    private Participation EndWithGuild(Player player, Participation joined)
    {
        if (templates.Find(joined.EventId) is { IsOfGuild: true } row && DatesOf(player, row)?.Start != joined.Dates.Start) joined.Leave(player.Now);
        return joined;
    }

    private IEnumerable<Modifier> ModifiersOf(Player player) =>
        from joined in player.Read<Participations>().Events
        where joined.CountedAt(player.AskedAt, player.Now)
        let row = templates.Find(joined.EventId)
        where row is not null
        from modifier in row.Modifiers(active: joined.Active || player.AskedAt < joined.EndDate)
        select modifier;

    private IEnumerable<Decoration> Of(EventRow row, Park park) =>
        park.Decorations.Where(decoration => decorations.Find(decoration.TemplateId) is DecorationRow { Event: var its } && its == row.Id);

    private void PayBack(Player player, EventRow row)
    {
        var spent = (long)player.Get<PlayerStatistics>()[StatisticTypes.TYPE_CASHBACK_PREMIUM_COUNT];
        if (Cashback.Reached(row.ListNamed("thresholds"), tier => tier.Whole("threshold"), spent) is { } tier)
            payments.Give(player, Cashback.Gain(spent, tier.Whole("percent")), Currency.Premium);
    }

    /// <summary>Decorations stop giving its currency, and its open tasks are gone. Next year its tasks are offered again.</summary>
    private void Clear(Player player, Participation over)
    {
        over.Cleared = true;
        if (templates.Find(over.EventId) is not { IsHunt: true } row) return;
        foreach (var decoration in player.Parks.SelectMany(park => Of(row, park))) decoration.EventCurrencyDropTime = null;
        // He may be in the next one by now, and that has brought its own.
        foreach (var task in tasks.Rows.Where(task => task.Type == TaskType.Event && task.After.Contains(row.Id)))
        {
            player.Get<OpenTasks>().Tasks.RemoveAll(open => open.TemplateId == task.Id);
            player.Get<TriggerHistory>().Retired.Remove(TriggerTemplates.BeginningOf(task));
        }
    }
}
