namespace Halvorn.Fennic.Server.Features.Guilds.Invites;

/// <summary>What nobody has answered yet of what was written to a guild and by it.</summary>
[Document("GuildMailbox")]
internal sealed class Mailbox
{
    public List<Letter> Open { get; set; } = [];
}
