/*
 * Lets a player apply to guilds, withdraw an application, and accept or decline an invitation.
 * Calls that answer or withdraw a letter first go through Take, which searches only his own
 * letters and removes the one found, and then hand it to GuildPost to join him or note the
 * refusal. The two reading calls change nothing and show his letters with or without details of
 * the guild.
 */
using Halvorn.Fennic.Rules.Guilds;

namespace Halvorn.Fennic.Server.Features.Guilds.Invites;

/// <summary>What a player without a guild writes to guilds, and how he answers them.</summary>
internal sealed class ApplicantLetters(GuildPost post) : IFeature
{
    [Call("guild")]
    public object CreateInvite(Player player, string guildId, string message)
    {
        var guild = Guilds.Find(player.Documents, guildId) ?? throw Guilds.No(GuildAnswer.GuildNotFound);
        return Done(post.Apply(player.Documents, guild, GuildPeople.Member(player), message, player.Now));
    }

    [Call("guild")]
    public string RemoveInvite(Player player, string inviteId)
    {
        // Only his own application can be withdrawn here; the id of an invitation gets
        // LetterNotFound.
        Take(player, inviteId, fromGuild: false);
        return GuildAnswer.Success;
    }

    [Call("guild")]
    public string DeclineInviteSentByGuild(Player player, string inviteId)
    {
        var (guild, letter) = Take(player, inviteId, fromGuild: true);
        GuildPost.Decline(player.Documents, guild, letter, player.Now);
        return GuildAnswer.Success;
    }

    [Call("guild")]
    public object AcceptInviteSentByGuild(Player player, string inviteId)
    {
        var (guild, letter) = Take(player, inviteId, fromGuild: true);
        // He may have another name by now.
        letter.Person = GuildPeople.Member(player);
        // Join puts the person of the letter into the guild as the member object itself, so it has
        // to be renewed before this call. His letters with other guilds are withdrawn on the way.
        post.Welcome(player.Documents, guild, letter, player.Now);
        return Done(letter);
    }

    [Call("guild")]
    public IEnumerable<object> GetInvitesForApplicant(Player player, bool addGuildInfo) =>
        GuildPost.OfPerson(player.Documents, player.Id).Select(open => View(open.Guild, open.Letter, addGuildInfo));

    /// <summary>
    /// Ids that match none of his letters are left out without a refusal.
    /// </summary>
    [Call("guild")]
    public IEnumerable<object> GetDataForApplicantInvites(Player player, IReadOnlyList<string> inviteIds) =>
        GuildPost.OfPerson(player.Documents, player.Id).Where(open => inviteIds.Contains(open.Letter.Id))
            .Select(open => View(open.Guild, open.Letter, complete: true));

    private static (Guild Guild, Letter Letter) Take(Player player, string id, bool fromGuild)
    {
        // A letter of somebody else is as good as none.
        var (guild, letter) = GuildPost.OfPerson(player.Documents, player.Id).Find(open => open.Letter.Id == id);
        // Find on a list of tuples gives a pair of nulls when nothing matches, so a missing guild
        // means a missing letter.
        if (guild is null) throw Guilds.No(GuildAnswer.LetterNotFound);
        return (guild, GuildPost.Take(player.Documents, guild, letter.Id, fromGuild, player.Now));
    }

    private static object Done(Letter letter) => new { Result = GuildAnswer.Success, letter.Id, letter.FromGuild };

    private static object View(Guild guild, Letter letter, bool complete) => new
    {
        Invite = GuildLetters.View(guild, letter), GuildName = complete ? guild.Name : null, LanguageCode = complete ? guild.LanguageCode : null,
    };
}
