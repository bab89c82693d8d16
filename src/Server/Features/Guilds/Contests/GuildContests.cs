using Halvorn.Fennic.Rules.Guilds;
using Halvorn.Fennic.Server.Features.Levels;

namespace Halvorn.Fennic.Server.Features.Guilds.Contests;

/// <summary>Shows players the contests between guilds, and lets their guilds enter them.</summary>
internal sealed class GuildContests(Guilds guilds, ContestCalendar calendar, ContestRivals rivals) : IFeature
{
    private const int LongestPage = 100, PastRounds = 3;

    /// <summary>How long a page of a ranking may be shown without asking again.</summary>
    private static readonly TimeSpan PageLasts = TimeSpan.FromMinutes(1);

    /// <summary>Those that suit the player's level.</summary>
    [Call("guild")]
    public IEnumerable<object> GetAllActiveContests(Player player) =>
        OnFor(player).Select(contest => RecordOf(player, contest, entry: null));

    /// <summary>Those that his guild has entered, and those that it could have.</summary>
    [Call("guild")]
    public IEnumerable<object> GetAllPastContests(Player player) =>
        from contest in calendar.Before(player.Now, PastRounds)
        let entry = Guilds.Of(player) is { } guild ? player.Documents.Find<ContestEntry>(guild.Id, contest.Id) : null
        where entry is not null || IsFor(player, contest)
        select RecordOf(player, contest, entry);

    [Call("guild")]
    public IEnumerable<object> GetCurrentContests(Player player, string guildId)
    {
        var sender = guilds.Enter(player, GuildDeed.Look, guildId);
        return CurrentOf(sender) is { } contest ? [RecordOf(player, contest, sender.Get<ContestEntry>(contest.Id))] : [];
    }

    [Call("guild")]
    public string ParticipateInContest(Player player, string contestId)
    {
        var sender = guilds.Enter(player, GuildDeed.EnterContest);
        if (CurrentOf(sender) is not null) throw Guilds.No(GuildAnswer.AlreadyParticipating);
        if (OnFor(player).FirstOrDefault(contest => contest.Id == contestId) is not { } wanted) throw Guilds.No(GuildAnswer.ContestOver);
        rivals.Enter(player.Documents, wanted, sender.Guild, player.Now);
        return GuildAnswer.Success;
    }

    [Call("guild")]
    public object GetGlobalRankingForContest(
        Player player, string contestId, [Range(1, int.MaxValue)] int startRank, [Range(1, LongestPage)] int numOfEntriesToFetch)
    {
        if (calendar.Find(contestId) is null) throw new Refusal($"There is no contest {contestId}.");
        return new
        {
            contestId, ValidUntil = player.Now + PageLasts,
            Rankings = player.Documents.ListingsOf<ContestEntry>(contestId).Ranking(startRank, numOfEntriesToFetch)
                .Select((guild, place) => new
                {
                    GuildId = guild, GuildName = player.Documents.Read<Guild>(guild).Name, Rank = startRank + place,
                    Score = player.Documents.Read<ContestEntry>(guild, contestId).Total,
                }),
        };
    }

    /// <summary>The page that his own guild is on; the first one if it isn't there.</summary>
    [Call("guild")]
    public object GetRankingPageForUsersGuild(Player player, string contestId, [Range(1, LongestPage)] int numOfEntriesToFetch)
    {
        var rank = player.Documents.ListingsOf<ContestEntry>(contestId).RankOf(guilds.Enter(player, GuildDeed.Look).Guild.Id) ?? 1;
        var first = (rank - 1) / numOfEntriesToFetch * numOfEntriesToFetch + 1;
        return GetGlobalRankingForContest(player, contestId, first, numOfEntriesToFetch);
    }

    /// <summary>The player has given something to a contest that was still on so many days ago.</summary>
    [Condition]
    public bool LastDoneContest(Player player, int daysBefore) =>
        Guilds.Of(player) is { } guild && player.Documents.Read<ContestDiary>(guild.Id).Entered.Exists(id =>
            calendar.Find(id)?.End >= player.Now.AddDays(-daysBefore)
            && player.Documents.Read<ContestEntry>(guild.Id, id).Score.ContainsKey(player.Id));

    /// <returns>None if the guild is in no contest now.</returns>
    public Contest? CurrentOf(GuildSender sender) =>
        // The last one may lie ahead, if somebody's clock was wrong when he entered it.
        sender.Get<ContestDiary>().Entered.Select(calendar.Find).OfType<Contest>().LastOrDefault(contest => contest.IsOnAt(sender.Now));

    private static bool IsFor(Player player, Contest contest) => contest.Variant.IsFor(player.Read<Experience>().Level);

    private IEnumerable<Contest> OnFor(Player player) => calendar.OnAt(player.Now).Where(contest => IsFor(player, contest));

    /// <summary>Whoever sees it may ask for its ranking next.</summary>
    private object RecordOf(Player player, Contest contest, ContestEntry? entry)
    {
        rivals.GoOn(player.Documents, contest, player.Now);
        return new
        {
            Type = "AnimalContest", _id = contest.Id, TemplateId = contest.Template, EndDate = contest.End, contest.Variant.ProductId,
            RewardProductId = contest.Variant.Reward, contest.Variant.Provider, entry?.Score,
            Participants = rivals.FieldOf(player.Documents, contest).Guilds.Count,
        };
    }
}
