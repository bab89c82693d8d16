using Halvorn.Fennic.Server.Features.Accounts;
using Halvorn.Fennic.Server.Features.Avatars;
using Halvorn.Fennic.Server.Features.Progress;

namespace Halvorn.Fennic.Server.Features.Guilds;

/// <summary>Who there is to be met in guilds besides those who play: the neighbours, and people of the table "people".</summary>
internal sealed class GuildPeople : IFeature
{
    private const int Initials = 20, LowestLevel = 8, HighestLevel = 48;

    private static readonly string[] Avatars = ["hair_short", "hair_curls", "hair_braid", "hat_straw", "hat_ranger", "hat_fennec"];

    private readonly ServerOptions options;
    private readonly IReadOnlyList<Row> names;

    public GuildPeople(Tables tables, ServerOptions options, GuildLife life)
    {
        (this.options, names) = (options, tables.Read<Row>("people"));
        life.Add(Progress);
    }

    /// <summary>How many there are.</summary>
    public int Count => names.Count * Initials;

    /// <summary>The same one for the same number.</summary>
    public GuildMember this[int number]
    {
        get
        {
            var id = ObjectId.Of($"person {number}");
            var chance = Convert.ToInt32(id[..4], 16);
            return new()
            {
                UserId = id, Name = $"{names[number % names.Count].Name} {(char)('A' + number / names.Count)}.",
                UserLevel = LowestLevel + chance % (HighestLevel - LowestLevel),
                AvatarId = $"icon_product_avatar_{Avatars[chance % Avatars.Length]}", LivesByHimself = true,
            };
        }
    }

    /// <summary>Somebody who is in no guild, to apply or to be invited.</summary>
    public GuildMember Stranger(Documents documents)
    {
        while (true)
        {
            var person = this[options.Luck.Next(Count)];
            if (documents.Read<Membership>(person.UserId).GuildId is null) return person;
        }
    }

    /// <summary>A player as others see him in a guild.</summary>
    public static GuildMember Of(Player player)
    {
        var member = new GuildMember { UserId = player.Id };
        Update(player, member);
        return member;
    }

    /// <summary>He may have another name, another look or a higher level by now.</summary>
    public static void Update(GuildSender sender)
    {
        var (name, level, avatar) = (sender.Member.Name, sender.Member.UserLevel, sender.Member.AvatarId);
        Update(sender.Player, sender.Member);
        if ((name, level, avatar) != (sender.Member.Name, sender.Member.UserLevel, sender.Member.AvatarId))
            sender.Guild.Touch(GuildArea.Member, sender.Now);
    }

    private static void Update(Player player, GuildMember member)
    {
        (member.Name, member.UserLevel) = (player.Read<Account>().Name, player.Read<Experience>().Level);
        member.AvatarId = AvatarOf(player.Read<Avatar>());
    }

    /// <summary>The picture of somebody with that hat or hair.</summary>
    public static string AvatarOf(Avatar avatar) => $"icon_{(avatar.HeaddressId.EndsWith("_none") ? avatar.HairId : avatar.HeaddressId)}";

    /// <summary>About every ten days somebody reaches another level.</summary>
    private void Progress(GuildSpan span)
    {
        if (span.Times(perDay: span.Guild.Members.Count * 0.1) == 0 || span.Somebody() is not { UserLevel: < HighestLevel } lucky) return;
        lucky.UserLevel++;
        span.Guild.Touch(GuildArea.Member, span.Now);
    }

    private sealed record Row(string Name);
}
