/*
 * Lets the role of one guild member be changed, or the member be removed, through the member
 * manager. ProcessData preselects a role and shows the content. OnSaveRole sends the choice and
 * shows the waiting state, and the popup closes once a message tells of a changed role, a deleted
 * member or a guild that was left.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Text;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Rules.Guilds;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Social.Guilds.Members;

/// <summary>Where the leads of a guild give a member another role, or remove him.</summary>
public class ChangeGuildMemberRoleNotification : AbstractNotification<ChangeRoleNotificationData>
{
    private IGuildManager guilds = null!;

    public Text Description = null!;
    public Radio RoleLead = null!, RoleCoLead = null!, RoleMember = null!;
    public SceneObject ContentRoot = null!, WaitingForServerRoot = null!;

    /// <summary>
    /// RoleMember isn't read: when neither of the other two is on, the choice counts as Member.
    /// </summary>
    private GuildMemberRole Chosen =>
        RoleLead.On ? GuildMemberRole.Lead : RoleCoLead.On ? GuildMemberRole.CoLead : GuildMemberRole.Member;

    [Operation]
    public void OnSaveRole()
    {
        // An unchanged role closes the popup here, without a request and without waiting for a
        // message.
        if (Chosen == Data.Member.Role)
        {
            Close();
            return;
        }
        Wait(true);
        guilds.GetMemberManager().ChangeMemberRole(Data.Member, Chosen);
    }

    /// <summary>
    /// Neither waits nor closes by itself; MemberDeletedMessage does the closing.
    /// </summary>
    [Operation]
    public void OnDeleteMember() => guilds.GetMemberManager().DeleteMember(Data.Member.Id);

    protected override void registerServices()
    {
        base.registerServices();
        guilds = Services.GetService<IGuildManager>();
    }

    protected override void ProcessData(ChangeRoleNotificationData data)
    {
        Description.Content = Loca.Get("guild_popup_edit_member_text", "memberName", Markup.Escape(data.Member.Username));
        // Only a lead can hand out the lead role. The pattern also fails on null, so the choice
        // stays locked while the player's own member entry is missing.
        RoleLead.Interactable = guilds.UserMember is { Role: GuildMemberRole.Lead };
        (data.Member.Role == GuildMemberRole.CoLead ? RoleCoLead : RoleMember).On = true;
        Wait(false);
    }

    protected override void Init()
    {
        base.Init();
        ListenTo<MemberRoleChangedMessage>(_ => Close());
        ListenTo<MemberDeletedMessage>(_ => Close());
        ListenTo<GuildLeftMessage>(_ => Close());
    }

    private void Wait(bool waits) => (ContentRoot.ActiveSelf, WaitingForServerRoot.ActiveSelf) = (!waits, waits);
}
