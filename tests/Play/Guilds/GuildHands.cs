using Halvorn.Fennic.Rules.Guilds;
using Halvorn.Fennic.Server;
using Halvorn.Fennic.Server.Features.Guilds;
using Halvorn.Fennic.Social.Guilds;
using GuildRecord = Halvorn.Fennic.Server.Features.Guilds.Guild;

namespace Halvorn.Tests.Play.Guilds;

/// <summary>What tests of guilds begin with.</summary>
internal static class GuildHands
{
    extension(TestGame game)
    {
        public IGuildManager Guilds => game.Service<IGuildManager>();

        /// <summary>Somebody else sends the player away, and his game hears of it.</summary>
        public void ThrowOut()
        {
            game.Prepare(static player => player.With(self => player.Feature<Fennic.Server.Features.Guilds.Guilds>().Leave(self)));
            game.Until(() => game.Guilds.Guild is null, "he is thrown out", 65);
        }
    }

    /// <summary>He has joined one of the guilds that are there from the start, and is something in it.</summary>
    /// <param name="player">Who.</param>
    /// <param name="role">What he is there.</param>
    /// <param name="guild">Its id in the table "guilds".</param>
    /// <param name="days">So long ago.</param>
    /// <param name="change">What else is to be so.</param>
    public static PreparedPlayer InGuild(
        this PreparedPlayer player, GuildMemberRole role = GuildMemberRole.Lead, string guild = "guild_first", int days = 0,
        Action<GuildRecord>? change = null) => player.With(joined =>
    {
        var his = joined.Documents.Find<GuildRecord>(ObjectId.Of($"guild {guild}"))!;
        var member = player.Feature<Fennic.Server.Features.Guilds.Guilds>()
            .Join(joined.Documents, his, GuildPeople.Member(joined), joined.Now - TimeSpan.FromDays(days));
        if (role == GuildMemberRole.Lead) his.Lead!.Role = GuildMemberRole.CoLead;
        member.Role = role;
        change?.Invoke(his);
    });
}
