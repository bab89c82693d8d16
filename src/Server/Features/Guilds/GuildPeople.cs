using Halvorn.Fennic.Server.Features.Friends;
using Halvorn.Fennic.Server.Features.Levels;
using Halvorn.Fennic.Server.Features.Neighbours;
using Halvorn.Fennic.Server.Features.Users;

namespace Halvorn.Fennic.Server.Features.Guilds;

/// <summary>Makes members of players, and of those whom nobody plays.</summary>
internal sealed class GuildPeople(Townsfolk townsfolk, NeighbourParks parks, ServerOptions options) : IFeature
{
    /// <summary>A player as others see him in a guild.</summary>
    public static GuildMember Member(Player player)
    {
        var member = new GuildMember { UserId = player.Id, LivesByHimself = player.Read<Account>().LastLogin == default };
        Update(player, member);
        return member;
    }

    public GuildMember Member(Townsman townsman) => Member(townsman.Id, townsman.Name, townsman.Level, townsman.Theme);

    /// <summary>Somebody whom nobody plays.</summary>
    public GuildMember Member(string id, string name, int level, string theme) =>
        new() { UserId = id, Name = name, UserLevel = level, AvatarId = parks.PortraitFor(theme), LivesByHimself = true };

    /// <summary>Somebody from town who is in no guild, to apply or to be invited.</summary>
    public GuildMember Stranger(Documents documents)
    {
        while (true)
        {
            var townsman = townsfolk[options.Luck.Next(townsfolk.Count)];
            if (documents.Read<Membership>(townsman.Id).GuildId is null) return Member(townsman);
        }
    }

    /// <summary>He may have another name, another portrait or a higher level by now.</summary>
    public static void Update(GuildSender sender)
    {
        var (name, level, portrait) = (sender.Member.Name, sender.Member.UserLevel, sender.Member.AvatarId);
        Update(sender.Player, sender.Member);
        if ((name, level, portrait) != (sender.Member.Name, sender.Member.UserLevel, sender.Member.AvatarId))
            sender.Guild.Touch(GuildArea.Member, sender.Now);
    }

    private static void Update(Player player, GuildMember member) =>
        (member.Name, member.UserLevel, member.AvatarId) =
        (player.Read<Account>().Name, player.Read<Experience>().Level, Profiles.PortraitOf(player));
}
