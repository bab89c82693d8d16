using Halvorn.Fennic.Rules.Guilds;

namespace Halvorn.Fennic.Server.Features.Guilds.Emblems;

/// <summary>Lets the leads of a guild change its emblem.</summary>
internal sealed class GuildEmblems(Guilds guilds, EmblemTemplates templates) : IFeature
{
    [Call("guild")]
    public string SetEmblem(Player player, GuildEmblem emblem)
    {
        var guild = guilds.Enter(player, GuildDeed.ChangeEmblem).Guild;
        if (!templates.Allows(guild, emblem)) throw Guilds.No(GuildAnswer.Failed);
        guild.Emblem = emblem;
        guild.Touch(GuildArea.Emblem, player.Now);
        return GuildAnswer.Success;
    }

    /// <returns>None if he has left that guild meanwhile.</returns>
    [Call("guild")]
    public GuildEmblem? RefreshEmblem(Player player, string guildId) =>
        Guilds.Of(player) is { } guild && guild.Id == guildId ? guild.Emblem : null;
}
