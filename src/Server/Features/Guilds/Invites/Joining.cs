using Halvorn.Fennic.Rules.Guilds;

namespace Halvorn.Fennic.Server.Features.Guilds.Invites;

/// <summary>
/// How people get into guilds who live by themselves, and how those of them who lead a guild answer what is written to it. All goes the
/// same way as for players.
/// </summary>
internal sealed class Joining : IFeature
{
    /// <summary>Nobody waits for long, but not even the quickest answers at once.</summary>
    private static readonly TimeSpan ReadingTime = TimeSpan.FromSeconds(20);

    private const int MostOpen = 4;

    /// <summary>To a guild of one player somebody applies within minutes. The larger it is, the longer that takes.</summary>
    private const double ToPlayers = 400, ToOthers = 0.5;

    private const double WhoDecline = 0.25;

    private readonly GuildPeople people;
    private readonly GuildPost post;
    private readonly ILookup<string, string> messages;

    public Joining(Tables tables, GuildLife life, GuildPeople people, GuildPost post)
    {
        (this.people, this.post) = (people, post);
        messages = tables.Read<Row>("guild_applications").ToLookup(row => row.Language, row => row.Message);
        life.Add(Answer);
        life.Add(AnswerGuild);
        life.Add(Apply);
    }

    /// <summary>Where a player leads, the answer is his.</summary>
    private void Answer(GuildSpan span)
    {
        if (span.Guild.Lead is not { LivesByHimself: true }) return;
        foreach (var letter in Read(span, fromGuild: false))
            if (span.Guild.FreePlaces > 0) Welcome(span, letter);
            else Decline(span, letter);
    }

    private void AnswerGuild(GuildSpan span)
    {
        foreach (var letter in Read(span, fromGuild: true).Where(letter => letter.Person.LivesByHimself))
            if (span.Guild.FreePlaces > 0 && span.Luck.NextDouble() >= WhoDecline) Welcome(span, letter);
            else Decline(span, letter);
    }

    private void Apply(GuildSpan span)
    {
        var (guild, open) = (span.Guild, span.Get<Mailbox>().Open.Count);
        var perDay = guild.Lead is { LivesByHimself: true } ? ToOthers : ToPlayers / guild.Members.Count;
        if (!guild.Searching || guild.FreePlaces <= open || open >= MostOpen || span.Times(perDay) == 0) return;
        var (person, words) = (people.Stranger(span.Documents), messages[guild.LanguageCode].ToList());
        if (GuildPost.OfPerson(span.Documents, person.UserId).Count == 0)
            post.Apply(span.Documents, guild, person, words[span.Luck.Next(words.Count)], span.Now);
    }

    private static List<Letter> Read(GuildSpan span, bool fromGuild) =>
        span.Get<Mailbox>().Open.FindAll(letter => letter.FromGuild == fromGuild && letter.Created + ReadingTime <= span.Now);

    private void Welcome(GuildSpan span, Letter letter) => post.Welcome(span.Documents, span.Guild, Take(span, letter), span.Now);

    private static void Decline(GuildSpan span, Letter letter) =>
        GuildPost.Decline(span.Documents, span.Guild, Take(span, letter), span.Now);

    private static Letter Take(GuildSpan span, Letter letter) =>
        GuildPost.Take(span.Documents, span.Guild, letter.Id, letter.FromGuild, span.Now);

    private sealed record Row(string Language, string Message);
}
