namespace Halvorn.Fennic.Server.Features.Guilds.Contests;

/// <summary>
/// Gives each contest its field of guilds, and lets those in them give animals whom nobody plays: evenly over the time of the contest, so
/// that it doesn't matter when somebody looks.
/// </summary>
internal sealed class ContestRivals : IFeature
{
    private const int InEachContest = 10, LongestDiary = 50;
    private const double Weakest = 0.1;

    /// <summary>Of a guild that a player has signed up: what each of the others in it brings, and all of them at most.</summary>
    private const double OfOneMember = 0.03, OfAllMembers = 0.4;

    /// <summary>Rankings needn't change with every look at them.</summary>
    private static readonly TimeSpan Step = TimeSpan.FromMinutes(30);

    private readonly ContestCalendar calendar;
    private readonly ServerOptions options;

    public ContestRivals(ContestCalendar calendar, GuildLife life, ServerOptions options)
    {
        (this.calendar, this.options) = (calendar, options);
        life.Add(SignUp);
    }

    public static ContestDiary DiaryOf(Documents documents, string guildId) => documents.Get<ContestDiary>(guildId);

    /// <summary>Signs a guild up.</summary>
    /// <param name="strength">None for what its own people are worth.</param>
    public ContestEntry Enter(Documents documents, Contest contest, Guild guild, DateTimeOffset now, double? strength = null)
    {
        FieldOf(documents, contest).Guilds.Add(guild.Id);
        // Who looks back at an old contest may be the first to see it.
        var diary = DiaryOf(documents, guild.Id);
        diary.Entered = [.. diary.Entered.Append(contest.Id).OrderBy(id => calendar.Find(id)?.Round).TakeLast(LongestDiary)];
        guild.ParticipatedContests++;
        guild.Touch(GuildArea.Member, now);
        guild.Touch(GuildArea.GuildContest, now);
        var entry = documents.Get<ContestEntry>(guild.Id, contest.Id);
        entry.Strength = strength ?? Math.Min(OfAllMembers, OfOneMember * guild.Members.Count(member => member.LivesByHimself));
        return entry;
    }

    /// <summary>Its guilds are drawn when somebody looks at the contest for the first time.</summary>
    public ContestField FieldOf(Documents documents, Contest contest)
    {
        if (documents.Find<ContestField>(contest.Id) is { } known) return known;
        var field = documents.Add(contest.Id, new ContestField { CountedUntil = contest.Start });
        var guilds = documents.ListingsOf<Guild>();
        for (var tries = 8 * InEachContest; tries > 0 && field.Guilds.Count < InEachContest; tries--)
            if (guilds.Draw(options.Luck) is { } id && documents.Find<Guild>(id) is { } guild
                && guild.Members.TrueForAll(member => member.LivesByHimself)
                && !HasEntered(documents, guild, contest.Round))
                Enter(documents, contest, guild, contest.Start, Weakest + (1 - Weakest) * options.Luck.NextDouble());
        return field;
    }

    public void GoOn(Documents documents, Contest contest, DateTimeOffset now)
    {
        var field = FieldOf(documents, contest);
        // A clock that was ahead when somebody first saw the contest has taken this back with it.
        if (field.CountedUntil < contest.Start)
        {
            field.CountedUntil = contest.Start;
            foreach (var id in field.Guilds)
                if (documents.Find<Guild>(id) is { } guild) Forget(documents.Get<ContestEntry>(id, contest.Id), guild);
        }
        var until = now < contest.End ? now : contest.End;
        if (until <= field.CountedUntil || (until < contest.End && until - field.CountedUntil < Step)) return;
        var share = (until - field.CountedUntil) / (contest.End - contest.Start);
        field.CountedUntil = until;
        foreach (var id in field.Guilds)
            if (documents.Find<Guild>(id) is { } guild)
                Give(documents.Get<ContestEntry>(id, contest.Id), guild, share * contest.Variant.Cards, now);
    }

    /// <summary>Those whom nobody plays begin anew.</summary>
    private static void Forget(ContestEntry entry, Guild guild)
    {
        entry.Begun = 0;
        foreach (var giver in guild.Members.Where(static member => member.LivesByHimself)) entry.Score.Remove(giver.UserId);
    }

    private void Give(ContestEntry entry, Guild guild, double cards, DateTimeOffset now)
    {
        entry.Begun += entry.Strength * cards;
        var givers = guild.Members.FindAll(member => member.LivesByHimself);
        if (entry.Begun < 1 || givers.Count == 0) return;
        for (; entry.Begun >= 1; entry.Begun--)
        {
            var giver = givers[options.Luck.Next(givers.Count)].UserId;
            entry.Score[giver] = entry.Score.GetValueOrDefault(giver) + 1;
        }
        guild.Touch(GuildArea.GuildContest, now);
    }

    /// <summary>Who plays in a guild that somebody else leads is not to wait for a contest.</summary>
    private void SignUp(GuildSpan span)
    {
        if (span.Guild.Lead is not { LivesByHimself: true }
            || span.Guild.Members.Find(member => !member.LivesByHimself) is not { } player) return;
        var suitable = calendar.OnAt(span.Now).Where(contest => contest.Variant.IsFor(player.UserLevel)).ToList();
        if (suitable.Count > 0 && !HasEntered(span.Documents, span.Guild, suitable[0].Round))
            Enter(span.Documents, suitable[span.Luck.Next(suitable.Count)], span.Guild, span.Now);
    }

    private bool HasEntered(Documents documents, Guild guild, long round) =>
        DiaryOf(documents, guild.Id).Entered.Exists(id => calendar.Find(id)?.Round == round);
}
