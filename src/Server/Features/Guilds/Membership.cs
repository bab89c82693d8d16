namespace Halvorn.Fennic.Server.Features.Guilds;

/// <summary>Where a player belongs. Whoever takes him into a guild writes it.</summary>
[Document("Membership", OthersMayWrite = true)]
internal sealed class Membership
{
    /// <summary>None while he is in no guild.</summary>
    public string? GuildId { get; set; }

    /// <summary>The guild that he was in last, and until when.</summary>
    public string? FormerGuildId { get; set; }

    /// <inheritdoc cref="FormerGuildId"/>
    public DateTimeOffset? Left { get; set; }

    /// <summary>How far he had come there.</summary>
    public int FormerLevel { get; set; }

    /// <summary>Guilds from which he waits for an answer. They live whenever his game asks for news, so that it comes soon.</summary>
    public List<string> Awaited { get; set; } = [];
}
