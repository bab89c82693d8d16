using Halvorn.Fennic.Rules.Guilds;
using Halvorn.Fennic.Server.Json;

namespace Halvorn.Fennic.Server.Features.Guilds;

/// <summary>
/// Tells each player's game once a minute what is new in his guild, so that it fetches only that. A feature need do no more than
/// <see cref="Guild.Touch"/> its area. What depends on more than the guild, it adds in its constructor:
/// <code>news.Add((sender, block) => block["has_active_contests"] = sender.Get&lt;Entries&gt;().Open.Count > 0);</code>
/// </summary>
internal sealed class GuildNews(Guilds guilds, GuildLife life) : IFeature
{
    private readonly List<Action<GuildSender, Dictionary<string, object>>> parts = [];

    public void Add(Action<GuildSender, Dictionary<string, object>> part) => parts.Add(part);

    /// <returns>None for a player without a guild, which his game takes as such.</returns>
    [Refresh("guild_news")]
    public Dictionary<string, object>? GetNews(Player player)
    {
        life.GoOn(player);
        if (Guilds.Of(player) is null) return null;
        var sender = guilds.Enter(player, GuildDeed.Look);
        GuildPeople.Update(sender);
        var block = new Dictionary<string, object> { ["current_guild_id"] = sender.Guild.Id };
        foreach (var (area, time) in sender.Guild.Changes) block[$"last_{Wire.Key($"{area}")}_update"] = time;
        foreach (var part in parts) part(sender, block);
        return block;
    }
}
