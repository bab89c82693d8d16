using Halvorn.Fennic.Rules.Guilds;
using Halvorn.Fennic.Rules.Guilds.Donations;
using Halvorn.Fennic.Server.Features.Constants;
using Halvorn.Fennic.Server.Features.News;
using Halvorn.Fennic.Server.Features.SystemLog;

namespace Halvorn.Fennic.Server.Features.Guilds;

/// <summary>
/// Knows who is in which guild. Every call and command of a guild feature begins with the same question:
/// <code>
/// [Call("guild")]
/// public string SetEmblem(Player player, GuildEmblem emblem)
/// {
///     // Who is in no guild, or may not do this there, is answered with the reason, and nothing else happens.
///     var sender = guilds.Enter(player, GuildDeed.ChangeEmblem);
///     sender.Guild.Emblem = emblem;
///     // All members' games hear of it within the minute.
///     sender.Guild.Touch(GuildArea.Emblem, player.Now);
///     return GuildAnswer.Success;
/// }
/// </code>
/// Who may do what stands in <see cref="GuildRights"/>. Another reason to say no is <c>throw Guilds.No(GuildAnswer.NameTaken)</c>.
/// </summary>
internal sealed class Guilds(GuildTemplates templates, GameConstants constants) : IFeature
{
    /// <summary>How the game calls the popup about it.</summary>
    private const int LevelUp = 510;

    /// <summary>A game asks for news each minute, and tells its deeds a little later.</summary>
    private static readonly TimeSpan UntilHeard = TimeSpan.FromMinutes(2);

    private readonly List<Action<GuildSender>> joined = [], left = [];

    /// <summary>Says no in a way that the client expects: the player reads why, and goes on.</summary>
    public static Refusal No(string answer) => new(answer) { IsExpected = true };

    public static Guild? Find(Documents documents, string? id) => id is null ? null : documents.Find<Guild>(id);

    /// <summary>None while he is in no guild.</summary>
    public static Guild? Of(Player player) => Find(player.Documents, player.Read<Membership>().GuildId);

    /// <param name="player">Who wants to do something in his guild.</param>
    /// <param name="deed">What it is.</param>
    /// <param name="guildId">The guild that his game believes him in, if it says so.</param>
    /// <exception cref="Refusal">He is in no guild, in another one, or may not do it there, or not yet.</exception>
    public GuildSender Enter(Player player, GuildDeed deed, string? guildId = null)
    {
        if (Of(player) is not { } guild || guild.MemberOf(player.Id) is not { } member || (guildId ?? guild.Id) != guild.Id)
            throw No(GuildAnswer.NoMember);
        if (!member.Role.May(deed)) throw No(GuildAnswer.InsufficientPermissions);
        if (deed == GuildDeed.Donate && !player.PossibleTimes.Any(HasWaited)) throw No(GuildAnswer.TooEarly);
        return new(player, guild, member);

        bool HasWaited(DateTimeOffset now) => Probation.IsOver(
            member.Joined.ToUnixTimeSeconds(), guild.Created.ToUnixTimeSeconds(), now.ToUnixTimeSeconds(), constants[Probation.Days]);
    }

    /// <summary>The one in which his game believes him: whoever was thrown out a moment ago may not have heard of it.</summary>
    public static Guild? HeardOf(Player player) =>
        player.Read<Membership>() is { GuildId: null, FormerGuildId: { } former, Left: { } left } && player.Now < left + UntilHeard
            ? Find(player.Documents, former) : Of(player);

    /// <summary>For what the player gives away at once.</summary>
    /// <exception cref="Refusal">He is in no guild, and has known it.</exception>
    public GuildSender EnterToGive(Player player) =>
        Of(player) is null && HeardOf(player) is { } guild ? new(player, guild, GuildPeople.Member(player)) : Enter(player, GuildDeed.Donate);

    /// <summary>A feature says in its constructor what it does when somebody has joined, or has just left.</summary>
    public void OnJoined(Action<GuildSender> handler) => joined.Add(handler);

    /// <inheritdoc cref="OnJoined"/>
    public void OnLeft(Action<GuildSender> handler) => left.Add(handler);

    /// <exception cref="Refusal">He is in a guild already, or this one is full.</exception>
    public GuildMember Join(Documents documents, Guild guild, GuildMember newcomer, DateTimeOffset now)
    {
        var membership = documents.Get<Membership>(newcomer.UserId);
        if (membership.GuildId is not null) throw No(GuildAnswer.InGuild);
        if (guild.FreePlaces == 0) throw No(GuildAnswer.GuildFull);
        (newcomer.Id, newcomer.Joined) = (ObjectId.New(), now);
        (membership.GuildId, membership.Awaited) = (guild.Id, []);
        guild.Members.Add(newcomer);
        guild.Touch(GuildArea.Member, now);
        Tell(joined, documents, guild, newcomer, now);
        return newcomer;
    }

    /// <summary>The last one closes the guild. If the lead goes, the one who is next to him follows him.</summary>
    public void Leave(Documents documents, Guild guild, GuildMember member, DateTimeOffset now)
    {
        var membership = documents.Get<Membership>(member.UserId);
        (membership.GuildId, membership.FormerGuildId, membership.FormerLevel, membership.Left) = (null, guild.Id, member.Level, now);
        guild.Members.Remove(member);
        // What the guild has just reached is no longer his.
        if (!member.LivesByHimself) documents.Get<Notices>(member.UserId).Unread.RemoveAll(notice => notice.Type == LevelUp);
        if (guild.Members.Count == 0)
        {
            documents.RemoveAllOf(guild.Id);
            return;
        }
        if (guild.Lead is null) guild.Members.OrderByDescending(other => other.Role).ThenBy(other => other.Joined).First().Role = GuildMemberRole.Lead;
        guild.Touch(GuildArea.Member, now);
        Tell(left, documents, guild, member, now);
    }

    public void GrantXp(Documents documents, Guild guild, long xp, DateTimeOffset now)
    {
        guild.Xp += xp;
        guild.Touch(GuildArea.Member, now);
        var level = templates.LevelAt(guild.Xp);
        if (level <= guild.Level) return;
        guild.Level = level;
        documents.Get<Journal>(guild.Id).Add(now, "guild_level_up", new { level });
        foreach (var member in guild.Members.Where(member => !member.LivesByHimself))
            documents.Get<Notices>(member.UserId).Add(LevelUp, new { level });
    }

    public void GrantXp(Guild guild, GuildMember member, long xp, DateTimeOffset now)
    {
        member.Xp += xp;
        member.Level = templates.MemberLevelAt(member.Xp);
        guild.Touch(GuildArea.Member, now);
    }

    [Call("guild")]
    public object? GetGuild(Player player) => Of(player) is not { } guild ? null : new
    {
        _id = guild.Id, guild.Name, Desc = guild.Description, guild.MaxMembers, guild.LanguageCode, guild.Created,
        CurrentLevel = guild.Level, CurrentXp = guild.Xp, guild.ParticipatedContests, guild.UnlockedStickers, guild.UnlockedEmblems,
        guild.Emblem, guild.Searching, ActiveEvent = guild.EventAt(player.Now),
        GuildMembers = RecordsOf(guild),
    };

    /// <summary>The members as the client reads them.</summary>
    public static IEnumerable<object> RecordsOf(Guild guild) => guild.Members.Select(member => new
    {
        _id = member.Id, member.UserId, UserName = member.Name, GuildId = guild.Id, member.Role, member.AvatarId,
        CurrentLevel = member.Level, member.UserLevel, CurrentXp = member.Xp, Created = member.Joined,
    });

    [Condition]
    public bool GuildJoined(Player player) => HeardOf(player) is not null;

    [ClosingAccount]
    public void Leave(Player player)
    {
        if (Of(player) is { } guild && guild.MemberOf(player.Id) is { } member) Leave(player.Documents, guild, member, player.Now);
    }

    private static void Tell(List<Action<GuildSender>> handlers, Documents documents, Guild guild, GuildMember member, DateTimeOffset now) =>
        handlers.ForEach(handler => handler(new(new Player(documents, member.UserId, now), guild, member)));
}
