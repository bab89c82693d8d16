/*
 * Applies to a player's guild what an action brings it. Each action hands its change to Change,
 * which finds the guild, throws if he has none, and touches the Member area so that members' games
 * look again.
 */
using Halvorn.Fennic.Rules.Guilds;

namespace Halvorn.Fennic.Server.Features.Guilds;

/// <summary>What a guild gets as a whole, when one of its members has seen to it.</summary>
internal sealed class GuildActions : IFeature
{
    [Action]
    public void IncreaseMaxMembers(Player player, int amount) => Change(player, guild => guild.MaxMembers += amount);

    [Action]
    public void UnlockEmblems(Player player, string packId) => Change(player, guild => Add(guild.UnlockedEmblems, packId));

    [Action]
    public void UnlockStickers(Player player, string packId) => Change(player, guild => Add(guild.UnlockedStickers, packId));

    private static void Change(Player player, Action<Guild> change)
    {
        var guild = Guilds.Of(player) ?? throw Guilds.No(GuildAnswer.NoMember);
        change(guild);
        guild.Touch(GuildArea.Member, player.Now);
    }

    private static void Add(List<string> packs, string pack)
    {
        // Unlocking a pack again changes nothing, so it isn't listed twice.
        if (!packs.Contains(pack)) packs.Add(pack);
    }
}
