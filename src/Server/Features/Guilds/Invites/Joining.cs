namespace Halvorn.Fennic.Server.Features.Guilds.Invites;

/// <summary>
/// How people get into guilds whom nobody plays, and how those of them who lead a guild answer what is written to it. All goes the same way
/// as for players.
/// </summary>
internal sealed class Joining : IFeature
{
    /// <summary>Nobody waits for long, but not even the quickest answers at once.</summary>
    private static readonly TimeSpan ReadingTime = TimeSpan.FromSeconds(20);

    private const int MostOpen = 4;

    /// <summary>To a guild of one player somebody applies within minutes. The larger it is, the longer that takes.</summary>
    private const double ToPlayers = 400, ToOthers = 0.3;

    private const double WhoDecline = 0.25;

    private readonly GuildPeople people;
    private readonly GuildPost post;
    private readonly ILookup<string, string> messages;

    public Joining(Tables tables, GuildLife life, GuildPeople people, GuildPost post)
    {
        (this.people, this.post) = (people, post);
        messages = tables.Read<Row>("guild_applications").ToLookup(row => row.Language, row => row.Message);
        life.Add(AnswerApplicants);
        life.Add(AnswerInvitations);
        life.Add(Apply);
    }

    /// <summary>Where a player leads, the answer is his.</summary>
    private void AnswerApplicants(GuildSpan span)
    {
        if (IsLedByPlayer(span.Guild)) return;
        foreach (var letter in Read(span, fromGuild: false)) Answer(span, letter, accepts: true);
    }

    private void AnswerInvitations(GuildSpan span)
    {
        foreach (var letter in Read(span, fromGuild: true).Where(letter => letter.Person.LivesByHimself))
            Answer(span, letter, accepts: span.Luck.NextDouble() >= WhoDecline);
    }

    /// <summary>Where nobody plays, a place is always left for a player.</summary>
    private void Apply(GuildSpan span)
    {
        var (guild, open, played) = (span.Guild, span.Get<Mailbox>().Open.Count, IsLedByPlayer(span.Guild));
        if (!guild.Searching || open >= MostOpen || guild.FreePlaces - open < (played ? 1 : 2)) return;
        if (span.Times(played ? ToPlayers / guild.Members.Count : ToOthers) == 0) return;
        var (person, words) = (people.Stranger(span.Documents), messages[guild.LanguageCode].ToList());
        if (GuildPost.OfPerson(span.Documents, person.UserId).Count == 0)
            post.Apply(span.Documents, guild, person, words[span.Luck.Next(words.Count)], span.Now);
    }

    private static bool IsLedByPlayer(Guild guild) => guild.Lead is { LivesByHimself: false };

    private static List<Letter> Read(GuildSpan span, bool fromGuild) =>
        span.Get<Mailbox>().Open.FindAll(letter => letter.FromGuild == fromGuild && letter.Created + ReadingTime <= span.Now);

    private void Answer(GuildSpan span, Letter letter, bool accepts)
    {
        GuildPost.Take(span.Documents, span.Guild, letter.Id, letter.FromGuild, span.Now);
        if (accepts && span.Guild.FreePlaces > 0) post.Welcome(span.Documents, span.Guild, letter, span.Now);
        else GuildPost.Decline(span.Documents, span.Guild, letter, span.Now);
    }

    private sealed record Row(string Language, string Message);
}
