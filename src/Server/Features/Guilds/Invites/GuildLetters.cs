/*
 * Serves the guild's side of the letters: inviting, withdrawing an invitation, answering
 * applications, listing what is open and switching the search on or off. Its calls pass
 * Guilds.Enter with the right to invite before they read or change the mailbox. GuildPost then
 * moves the letters, and the private helpers shape them for the client. The public View is shared
 * with ApplicantLetters, so both sides read a letter in the same form.
 */
using Halvorn.Fennic.Rules.Guilds;
using Halvorn.Fennic.Server.Features.Users;
using Halvorn.Fennic.Server.Features.ZazLevels;

namespace Halvorn.Fennic.Server.Features.Guilds.Invites;

/// <summary>How the leads of a guild answer applications, and whom they invite.</summary>
internal sealed class GuildLetters(Guilds guilds, GuildPost post) : IFeature
{
    /// <summary>Zoos of people who have none to be looked at get a rank for so many of their levels.</summary>
    private const int LevelsForARank = 8;

    [Call("guild")]
    public object CreateInviteFromGuild(Player player, string supportId)
    {
        var sender = guilds.Enter(player, GuildDeed.Invite);
        // The right to invite has been checked by now, so only somebody who may invite can learn
        // that a support id leads to nobody.
        var id = AccountBook.Find(player.Documents, AccountBook.SupportKey(supportId)) ?? throw Guilds.No(GuildAnswer.PlayerNotFound);
        // The letter keeps the invited player's name, level and portrait as they are now; he is
        // drawn up afresh when he accepts.
        return Done(post.Invite(player.Documents, sender.Guild, GuildPeople.Member(player.Other(id)), player.Now));
    }

    [Call("guild")]
    public string RemoveInviteSentByGuild(Player player, string inviteId)
    {
        // With fromGuild set, an application cannot be removed by this call; it has to be accepted
        // or declined.
        GuildPost.Take(player.Documents, guilds.Enter(player, GuildDeed.Invite).Guild, inviteId, fromGuild: true, player.Now);
        return GuildAnswer.Success;
    }

    [Call("guild")]
    public string DeclineInvite(Player player, string guildId, string inviteId)
    {
        var guild = guilds.Enter(player, GuildDeed.Invite, guildId).Guild;
        // The inner Take runs first and throws if the letter is gone, so the history never notes a
        // refusal of a letter that was not there.
        GuildPost.Decline(player.Documents, guild, GuildPost.Take(player.Documents, guild, inviteId, fromGuild: false, player.Now), player.Now);
        return GuildAnswer.Success;
    }

    [Call("guild")]
    public object AcceptInvite(Player player, string guildId, string inviteId)
    {
        var guild = guilds.Enter(player, GuildDeed.Invite, guildId).Guild;
        var letter = GuildPost.Take(player.Documents, guild, inviteId, fromGuild: false, player.Now);
        // The applicant joins as the letter describes him, with the name and level from the day he
        // applied, until GuildPeople.Update renews them.
        post.Welcome(player.Documents, guild, letter, player.Now);
        return Done(letter);
    }

    [Call("guild")]
    public IEnumerable<object> GetInvitesForGuild(Player player, bool addApplicantInfo) => Views(player, _ => true, addApplicantInfo);

    /// <summary>
    /// Unknown ids are skipped, so the answer may be shorter than the list asked for.
    /// </summary>
    [Call("guild")]
    public IEnumerable<object> GetDataForGuildInvites(Player player, IReadOnlyList<string> inviteIds) =>
        Views(player, letter => inviteIds.Contains(letter.Id), complete: true);

    /// <summary>Whoever ends the search has nothing more to answer.</summary>
    [Call("guild"), Command]
    public bool SetSearching(Player player, string guildId, bool searching)
    {
        var guild = guilds.Enter(player, GuildDeed.Invite, guildId).Guild;
        guild.Searching = searching;
        guild.Touch(GuildArea.Member, player.Now);
        // Takes invitations away as well as applications, and writes no refusals into the history.
        // Later applications fail in GuildPost.Apply while Searching is off; invitations remain
        // possible.
        if (!searching) GuildPost.Empty(player.Documents, guild, player.Now);
        return true;
    }

    /// <summary>The letter itself, as the client reads it.</summary>
    public static object View(Guild guild, Letter letter) =>
        new { _id = letter.Id, GuildId = guild.Id, letter.Person.UserId, letter.Created, letter.FromGuild, letter.Message };

    private static object Done(Letter letter) => new { Result = GuildAnswer.Success, letter.Id, letter.FromGuild };

    /// <summary>
    /// Seeing the letters takes the right to invite, not mere membership. The list is built before
    /// the call returns, not lazily.
    /// </summary>
    private List<object> Views(Player player, Predicate<Letter> wanted, bool complete)
    {
        var sender = guilds.Enter(player, GuildDeed.Invite);
        return [.. sender.Get<Mailbox>().Open.FindAll(wanted).Select(letter => View(player, sender.Guild, letter, complete))];
    }

    private static object View(Player player, Guild guild, Letter letter, bool complete)
    {
        // If no other player is found, the rank is worked out from the level in the letter by
        // whole division: level 20 gives 20 / 8 = 2, and level 7 gives 0.
        var owner = player.FindOther(letter.Person.UserId);
        return new
        {
            Invite = View(guild, letter), Username = complete ? letter.Person.Name : null, Level = letter.Person.UserLevel,
            ZazLevel = owner is null ? letter.Person.UserLevel / LevelsForARank : owner.Read<ZooRank>().Level,
        };
    }
}
