/*
 * Keeps the member list of the player's guild in step with the server. Initialize ties the
 * service's answers to handlers, and SetGuild supplies the guild that the lookups and handlers
 * work on. Requests go out without touching the list; the answers change the guild's own list and
 * publish messages from which the windows redraw. UserMember follows the player's entry in that
 * list, and a rise in its level shows a popup. Visits to another member's park also start and end
 * here.
 */
using Halvorn.Core.Messages;
using Halvorn.Core.WebServices;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.App.Calls;
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Rules.Guilds;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Social.Guilds.Members;

/// <inheritdoc cref="IGuildMemberManager"/>
public sealed class GuildMemberManager(
    GuildService service, IMessageBus bus, IGuildManager guilds, IUserManager users, ICoroutineStarter routines) : IGuildMemberManager
{
    public const string PP_LAST_UPDATE = "members_last_update";

    private readonly LastUpdate lastUpdate = new(PP_LAST_UPDATE);
    private readonly CallHandlers handlers = new();
    /// <summary>
    /// Empty until Initialize has run, so that level lookups before then give null.
    /// </summary>
    private IReadOnlyList<VOGuildMemberLevelTemplate> levels = [];
    /// <summary>
    /// Null while the player is in no guild. The object is shared with the caller of SetGuild, so
    /// changes to its member list and roles show there too.
    /// </summary>
    private VOGuild? guild;

    public IGuildMember? UserMember { get; private set; }

    public string? CurrentlyVisitedUsername { get; private set; }

    public void Initialize(GetGuildTemplatesResponse templates)
    {
        levels = templates.MemberLevelTemplates;
        handlers.Add(service.getGuildMemberData, OnMembersReceived, OnRefreshFailed);
        // A failed deletion removes nothing here; the list is fetched again, since it may no
        // longer match the server's.
        handlers.Add(service.deleteMember, OnMemberDeleted, _ => RefreshMemberList());
        handlers.Add(service.changeMemberRole, OnRoleChanged, _ => OnChangingRoleFailed());
    }

    public void DeInitialize() => handlers.Clear();

    public void SetGuild(VOGuild? guild)
    {
        this.guild = guild;
        SetUser(FindUser(guild));
    }

    /// <summary>Whoever joins, leaves or gives something changes what the guild has reached.</summary>
    public void OnGuildNewsReceived(GetGuildNewsResponse news)
    {
        if (lastUpdate.Advance(news.LastMemberUpdate)) service.GetGuild();
    }

    public void RefreshMemberList()
    {
        if (guild is not null) service.GetGuildMemberData($"{guild.Id}");
    }

    public void DeleteMember(MongoId memberId)
    {
        bus.Publish(new CloseCurrentPopupMessage(this));
        // The guild goes with its last member.
        var question = guild is { GuildMembers.Count: 1 } ? "popup_end_guild_confirmation" : "popup_delete_guild_member_confirmation";
        // Nothing is sent until the player agrees, and the list changes later still, in
        // OnMemberDeleted.
        bus.Ask(this, question, "icon_bin", () => service.DeleteMember($"{memberId}"));
    }

    public void ChangeMemberRole(IGuildMember member, GuildMemberRole role)
    {
        if (role == GuildMemberRole.Lead)
        {
            bus.Publish(new CloseCurrentPopupMessage(this));
            bus.Ask(this, "popup_change_guild_lead_confirmation", "icon_attention", Change);
        }
        else Change();

        void Change() => service.ChangeMemberRole($"{member.Id}", role);
    }

    public IGuildMember? GetMemberByUserId(string userId) => guild?.GuildMembers.Find(member => member.UserId == userId);

    public IGuildMember? GetMemberByMemberId(string memberId) => guild?.GuildMembers.Find(member => member.Id == memberId);

    /// <summary>
    /// Takes the highest level whose threshold has been reached. With levels 1, 2 and 3 at 0, 100
    /// and 300, an xp of 150 gives level 2; an xp below the lowest threshold gives null.
    /// </summary>
    public VOGuildMemberLevelTemplate? GetLevelTemplateByXp(long xp) =>
        levels.Where(level => level.NeededXp <= xp).MaxBy(static level => level.Level);

    public VOGuildMemberLevelTemplate? GetLevelTemplateByLevel(int level) => levels.FirstOrDefault(template => template.Level == level);

    public void VisitGuildMember(string userId, string userName)
    {
        // Set before the journey starts, because GuildMemberParkUi reads the name when the park
        // has switched.
        CurrentlyVisitedUsername = userName;
        bus.TravelTo(this, userId, userName, InstanceType.GuildMember, ReturnToOwnZaz);
    }

    public void ReturnToOwnZaz()
    {
        CurrentlyVisitedUsername = null;
        // Without a guild there is no member window to come back to, so none is named.
        bus.TravelHome(this, routines, guilds.Guild is null ? null : typeof(GuildMemberWindow));
    }

    private VOGuildMember? FindUser(VOGuild? guild) => guild?.GuildMembers.Find(member => member.UserId == users.User.Id);

    private void OnMembersReceived(List<VOGuildMember>? members)
    {
        // The player may have left while the answer was on its way.
        if (guild is null || members is null) return;
        // No guild is empty: the player was thrown out, and hears of it now.
        if (members.Count == 0) service.GetGuild();
        else guild.GuildMembers = members;
        // After an empty answer the old list is still in place and is searched once more. If the
        // player is not in the list, UserMember keeps its former value. The message goes out
        // either way, so that a waiting window can go on.
        if (FindUser(guild) is { } user) SetUser(user);
        bus.Publish(new GuildMemberDataReceivedMessage(this));
    }

    private void SetUser(VOGuildMember? user)
    {
        // Must run before UserMember is replaced, as it compares the two. A first load or a
        // different membership stays quiet; a rise from 3 to 5 shows one popup, for level 5.
        if (user is not null && UserMember?.Id == user.Id && UserMember.Level < user.Level) Celebrate(user.Level);
        UserMember = user;
    }

    private void Celebrate(int level) => bus.Show(new ShowPopupMessage(
        this, typeof(GuildMemberLevelUpNotification), [new(Loca.Get("alert_button_great"), null)],
        new GuildMemberLevelUpNotificationData { Level = level }));

    private void OnMemberDeleted(MongoId memberId)
    {
        if (memberId == UserMember?.Id)
        {
            // The guild manager takes over here, and no MemberDeletedMessage is published for the
            // player himself.
            guilds.OnUserLeftGuild();
            return;
        }
        // In place of an id, the server may have told why it refuses.
        if (guild?.GuildMembers.RemoveAll(member => member.Id == memberId) == 0) RefreshMemberList();
        bus.Publish(new MemberDeletedMessage(this, memberId));
    }

    private void OnRoleChanged(ChangeMemberRoleResponse response)
    {
        // Without a guild, or with an id that is not in the list, the answer is treated like a
        // refusal and the list is fetched again.
        if (guild?.GuildMembers.Find(member => member.Id == response.MemberId) is not { } changed)
        {
            OnChangingRoleFailed();
            return;
        }
        changed.Role = response.Role;
        // The answer names one member, so the player's own step down from the lead is made here.
        // Comparing with the changed entry keeps him from being demoted when he is the new lead
        // himself.
        if (response.Role == GuildMemberRole.Lead && FindUser(guild) is { } user && user != changed) user.Role = GuildMemberRole.CoLead;
        bus.Publish(new MemberRoleChangedMessage(this));
    }

    private void OnChangingRoleFailed()
    {
        RefreshMemberList();
        bus.Publish(new MemberRoleChangedMessage(this));
    }

    private void OnRefreshFailed(WebError error) =>
        throw new InvalidOperationException($"failed to refresh guild member data: {error.Message}");
}
