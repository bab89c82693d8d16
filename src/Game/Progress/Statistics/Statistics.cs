/*
 * Keeps the player's counters in one dictionary and publishes a message for each write that goes
 * through SetStat, as those of Raise, IncrementStat and UpdateStatistics do. When the player's
 * record arrives, OnUser swaps the whole dictionary, empties the static ranking lists and asks
 * UserService for new results, which Rank sorts into those lists. ZazStatisticsWindow reads the
 * lists and writes the friend count into one of them.
 */
using Halvorn.Core.Application;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Park.Kinds;
using Halvorn.Fennic.Rules.Statistics;

namespace Halvorn.Fennic.Progress.Statistics;

/// <inheritdoc cref="IStatistics"/>
public sealed class Statistics(IMessageBus messageBus) : InitializableService(messageBus), IStatistics
{
    private Dictionary<string, float> stats = [];

    // How the player compares to the others, as of the last login.
    public static List<GetRankingStatisticsResult> GeneralStatistics { get; } = [];

    /// <summary>The first is always "friend_count", for the window to fill in.</summary>
    public static List<GetRankingStatisticsResult> FriendStatistics { get; } = [];

    public static List<GetRankingStatisticsResult> GuildStatistics { get; } = [];
    public static List<GetRankingStatisticsResult> AnimalsStatistics { get; } = [];

    /// <summary>All that is not general, of friends or of the guild.</summary>
    public static List<GetRankingStatisticsResult> SpecificAnimalsStatistics { get; } = [];

    public override int PriorityNum => 6;
    public IReadOnlyDictionary<string, float> Stats => stats;

    public float GetStatValue(string name) => stats.GetValueOrDefault(name);

    public int GetRankedCount(string row) => RankedCounts.Of(
        row, stats, ServiceLocator.GetService<IAllParksManager>().ParkTemplates.Select(static park => $"{park.Id}"));

    /// <summary>
    /// Tallies are applied in order, each to the value that the one before has left, so two with
    /// the same key build on each other.
    /// </summary>
    public void Raise(Tally[] tallies)
    {
        foreach (var tally in tallies) SetStat(tally.Key, tally.After(GetStatValue(tally.Key)));
    }

    public void IncrementStat(string name, float amount) => SetStat(name, GetStatValue(name) + amount);

    /// <summary>
    /// Publishes after storing, so a subscriber that reads the counter back gets the new value. The
    /// message goes out even if old and new are equal.
    /// </summary>
    public void SetStat(string name, float value)
    {
        var old = GetStatValue(name);
        stats[name] = value;
        Bus.Publish(new StatisticChangedMessage(this, name, value, old));
    }

    /// <summary>
    /// Merges: counters that are missing from the argument keep their values.
    /// </summary>
    public void UpdateStatistics(IReadOnlyDictionary<string, float> statistics)
    {
        foreach (var (name, value) in statistics) SetStat(name, value);
    }

    protected override void InitializeSelf()
    {
        AddSubscribtionForCleanup(Bus.Subscribe<UserDataReceivedMessage>(OnUser));
        IsInitializedSelf = true;
    }

    protected override void DeInitializeSelf() { }

    private static void Rank(List<GetRankingStatisticsResult> results)
    {
        // Emptied in place and not replaced, because the window's table of rankings holds these
        // very list objects.
        foreach (var list in new[] { GeneralStatistics, FriendStatistics, GuildStatistics, AnimalsStatistics, SpecificAnimalsStatistics })
            list.Clear();
        FriendStatistics.Add(new("friend_count", 0, 0));
        foreach (var result in results) ListFor(result.statistic_key).Add(result);
        // ListFor never picks AnimalsStatistics, so this second pass fills it, in the order of the
        // keys and not of the results.
        foreach (var key in RankingKeys.Animals)
            if (results.Find(result => result.statistic_key == key) is { } found) AnimalsStatistics.Add(found);
    }

    private static List<GetRankingStatisticsResult> ListFor(string key) =>
        RankingKeys.General.Contains(key) ? GeneralStatistics
        : RankingKeys.Friends.Contains(key) ? FriendStatistics
        : RankingKeys.Guild.Contains(key) ? GuildStatistics
        : SpecificAnimalsStatistics;

    private void OnUser(UserDataReceivedMessage message)
    {
        stats = message.UserData.Statistics;
        // What is there may be another account's.
        Rank([]);
        ServiceLocator.GetService<UserService>().GetRankingStatistics(Rank);
        Bus.Publish(new StatisticsReceivedMessage(this));
    }
}
