/*
 * Keeps the letters between guilds and people. A letter lies in the guild's Mailbox, while the
 * person's LetterPlaces names the guild, and an application also stands in his Membership.Awaited.
 * Send and Take change these records together, so letters should be added and removed only through
 * them. To answer one, callers first Take it and then pass it to Welcome or Decline, which do not
 * remove it themselves. Joining a guild sets off WithdrawAll through the handler registered in the
 * constructor.
 */
using Halvorn.Fennic.Rules.Guilds;
using Halvorn.Fennic.Server.Features.Constants;
using Halvorn.Fennic.Server.Features.SystemLog;

namespace Halvorn.Fennic.Server.Features.Guilds.Invites;

/// <summary>Carries the letters between guilds and those who are in none, whoever they are: players, or people who live by themselves.</summary>
internal sealed class GuildPost : IFeature
{
    /// <summary>
    /// Counts applications and invitations together.
    /// </summary>
    private const int LongestMailbox = 40;

    private readonly Guilds guilds;
    private readonly GameConstants constants;

    /// <summary>
    /// The handler runs inside Guilds.Join, so it clears the letters of whoever joins, by whatever
    /// way he came in.
    /// </summary>
    public GuildPost(Guilds guilds, GameConstants constants)
    {
        (this.guilds, this.constants) = (guilds, constants);
        // Whoever has found a guild needs no other.
        guilds.OnJoined(joiner => WithdrawAll(joiner.Player));
    }

    public int MostApplications => (int)constants["max_guild_invites"];

    public Letter Apply(Documents documents, Guild guild, GuildMember applicant, string message, DateTimeOffset now)
    {
        if (!guild.Searching) throw Guilds.No(GuildAnswer.NotSearching);
        // The minimum below is measured on what PlainText.Of leaves, not on the message as it was
        // sent.
        var words = PlainText.Of(message, (int)constants["max_chars_guild_application"]);
        if (words.Length < (int)constants["min_chars_guild_application"]) throw Guilds.No(GuildAnswer.UnfitText);
        // Invitations do not count against him: with a limit of 3, two applications and five
        // invitations still leave room for one more application.
        if (OfPerson(documents, applicant.UserId).Count(open => !open.Letter.FromGuild) >= MostApplications) throw Guilds.No(GuildAnswer.TooManyLetters);
        return Send(documents, guild, new() { Person = applicant, Message = words }, now);
    }

    /// <summary>
    /// Unlike Apply, this does not ask whether the guild is searching, and it leaves a note in the
    /// history.
    /// </summary>
    public Letter Invite(Documents documents, Guild guild, GuildMember invited, DateTimeOffset now)
    {
        var letter = Send(documents, guild, new() { Person = invited, FromGuild = true }, now);
        documents.Get<Journal>(guild.Id).Add(now, "guild_invite_admin", new { Username = invited.Name });
        return letter;
    }

    /// <summary>All letters of somebody, with their guilds.</summary>
    public static List<(Guild Guild, Letter Letter)> OfPerson(Documents documents, string userId) =>
    [
        .. from id in documents.Read<LetterPlaces>(userId).Guilds
        let guild = documents.Find<Guild>(id)
        where guild is not null
        let letter = documents.Read<Mailbox>(id).Open.Find(letter => letter.Person.UserId == userId)
        where letter is not null
        select (guild, letter),
    ];

    /// <summary>Takes a letter away that has been answered.</summary>
    public static Letter Take(Documents documents, Guild guild, string id, bool fromGuild, DateTimeOffset now)
    {
        var open = documents.Get<Mailbox>(guild.Id).Open;
        // The direction must match too, so neither side can answer its own letter as if it came
        // from the other.
        var letter = open.Find(letter => letter.Id == id && letter.FromGuild == fromGuild) ?? throw Guilds.No(GuildAnswer.LetterNotFound);
        open.Remove(letter);
        documents.Get<LetterPlaces>(letter.Person.UserId).Guilds.Remove(guild.Id);
        // Only applications were entered here, so for an invitation this finds nothing to remove.
        documents.Get<Membership>(letter.Person.UserId).Awaited.Remove(guild.Id);
        // The leads are told that there are letters to look at.
        if (open.Count > 0) guild.Touch(GuildArea.Invite, now);
        return letter;
    }

    /// <summary>Makes the person of a letter a member.</summary>
    public GuildMember Welcome(Documents documents, Guild guild, Letter letter, DateTimeOffset now)
    {
        // Join refuses if the person has found a guild or the last place has gone since the letter
        // was sent; the note is then not written.
        var member = guilds.Join(documents, guild, letter.Person, now);
        documents.Get<Journal>(guild.Id).Add(now, letter.FromGuild ? "invites_accepted_by_applicant" : "invites_accepted", new { Username = member.Name });
        return member;
    }

    /// <summary>
    /// The type names who refused: an invitation is declined by the applicant, an application by
    /// the guild.
    /// </summary>
    public static void Decline(Documents documents, Guild guild, Letter letter, DateTimeOffset now) => documents.Get<Journal>(guild.Id)
        .Add(now, letter.FromGuild ? "invites_declined_by_applicant" : "invites_declined", new { Username = letter.Person.Name });

    /// <summary>The guild wants to hear of nobody any more.</summary>
    public static void Empty(Documents documents, Guild guild, DateTimeOffset now)
    {
        // Take removes from the mailbox during the loop, so the loop runs over a copy.
        foreach (var letter in documents.Read<Mailbox>(guild.Id).Open.ToList()) Take(documents, guild, letter.Id, letter.FromGuild, now);
    }

    [ClosingAccount]
    public void WithdrawAll(Player player)
    {
        // OfPerson returns a finished list, so taking letters away does not disturb the loop.
        foreach (var (guild, letter) in OfPerson(player.Documents, player.Id))
            Take(player.Documents, guild, letter.Id, letter.FromGuild, player.Now);
    }

    private static Letter Send(Documents documents, Guild guild, Letter letter, DateTimeOffset now)
    {
        // The checks come before the first write, so a refused letter leaves no trace in mailbox,
        // places or membership.
        var (person, open) = (letter.Person.UserId, documents.Get<Mailbox>(guild.Id).Open);
        if (documents.Read<Membership>(person).GuildId is not null) throw Guilds.No(GuildAnswer.InGuild);
        // Open letters reserve no place: a guild with one free place may have several, and Join
        // checks again.
        if (guild.FreePlaces == 0) throw Guilds.No(GuildAnswer.GuildFull);
        // One letter between a person and a guild at a time, whichever side wrote it. OfPerson
        // relies on this, as it looks for a single letter in a mailbox.
        if (open.Exists(other => other.Person.UserId == person)) throw Guilds.No(GuildAnswer.LetterSent);
        if (open.Count >= LongestMailbox) throw Guilds.No(GuildAnswer.TooManyLetters);

        (letter.Id, letter.Created) = (ObjectId.New(), now);
        open.Add(letter);
        // Without this entry OfPerson would not find the letter, and the person could neither see,
        // answer nor withdraw it.
        documents.Get<LetterPlaces>(person).Guilds.Add(guild.Id);
        if (!letter.FromGuild) documents.Get<Membership>(person).Awaited.Add(guild.Id);
        guild.Touch(GuildArea.Invite, now);
        return letter;
    }
}
