namespace Halvorn.Fennic.Server.Features.Guilds.Invites;

/// <summary>An application to a guild, or its invitation.</summary>
internal sealed class Letter
{
    public string Id { get; set; } = "";

    /// <summary>Who would become a member.</summary>
    public GuildMember Person { get; set; } = new();

    /// <summary>It is an invitation.</summary>
    public bool FromGuild { get; set; }

    public string Message { get; set; } = "";
    public DateTimeOffset Created { get; set; }
}
