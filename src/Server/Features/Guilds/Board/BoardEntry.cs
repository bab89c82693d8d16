using Halvorn.Fennic.Rules.Guilds;

namespace Halvorn.Fennic.Server.Features.Guilds.Board;

/// <summary>Something that hangs on a guild's board.</summary>
/// <param name="Author">Who has written it, or whom it tells of.</param>
/// <param name="Message">A text, or the name of a sticker; none for what the server tells.</param>
internal sealed record BoardEntry(
    string Id, GuildNotificationType Type, DateTimeOffset Created, BoardEntry.Person Author, string? Message = null)
{
    public bool Pinned { get; set; }

    /// <summary>As he was when it was written.</summary>
    internal sealed record Person(string UserId, string UserName, string Avatar)
    {
        public static Person Of(GuildMember member) => new(member.UserId, member.Name, member.AvatarId);
    }
}
