using Halvorn.Fennic.Server.Features.SystemLog;

namespace Halvorn.Fennic.Server.Features.Guilds;

/// <summary>A player in his guild, who may do there what he is about to do. <see cref="Guilds.Enter"/> gives it.</summary>
internal sealed record GuildSender(Player Player, Guild Guild, GuildMember Member)
{
    public DateTimeOffset Now => Player.Now;

    /// <summary>A document of the guild, a new one if there is none yet.</summary>
    public T Get<T>(string part = "") where T : class, new() => Player.Documents.Get<T>(Guild.Id, part);

    /// <summary>Writes into the guild's history. The type is the category of a provider in the game, "_" and one of its subtypes.</summary>
    public void Note(string type, object details) => Get<Journal>().Add(Now, type, details);
}
