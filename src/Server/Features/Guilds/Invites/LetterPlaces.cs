namespace Halvorn.Fennic.Server.Features.Guilds.Invites;

/// <summary>Where a player's letters lie: in the mailboxes of these guilds.</summary>
[Document("GuildLetterPlaces", OthersMayWrite = true)]
internal sealed class LetterPlaces
{
    public List<string> Guilds { get; set; } = [];
}
