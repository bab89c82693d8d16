/*
 * Lists the applications and invitations of a player without a guild. Init shows the waiting sign
 * and asks the invite manager for the list; AllApplicantGuildInvitesReceivedMessage brings the
 * answer, and ShowInvites fills the rows and takes the sign away. A row that deletes or declines
 * calls OnDeletedInvite, which puts the sign back until the list has come again.
 */
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Constants;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Guidance.Hints;
using Halvorn.Fennic.Social.Guilds.Search;
using Halvorn.Fennic.Ui.Kit.Lists;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Social.Guilds.Invites;

/// <summary>Where a player without a guild finds one: his applications, the invitations he has got, and the way to a guild of his own.</summary>
public class GuildApplicantInvitesWindow : GuildBaseWindow
{
    private const string HintType = "guild_applicant_invites_hint";

    public SceneObject WaitingForServer = null!;
    public SwipeListConfig InviteList = null!;
    public HintViewModel Hint = null!;

    private IGuildInviteManager Invites => Services.GetService<IGuildManager>().GetInviteManager();

    [Operation]
    public void GotoGuildSearch() => Bus.Publish(new Navigate(this, typeof(GuildSearchWindow)));

    [Operation]
    public void GotoGuildCreation() => Services.GetService<IGuildManager>().ShowGuildCreationWindow();

    /// <summary>What is shown is about to change.</summary>
    [Operation]
    public void OnDeletedInvite() => WaitingForServer.ActiveSelf = true;

    protected override void Init()
    {
        base.Init();
        ListenTo<AllApplicantGuildInvitesReceivedMessage>(_ => ShowInvites());
        // Whoever is taken in needs no other guild.
        ListenTo<GuildReceivedMessage>(_ =>
        {
            // Checks the guild itself, so the message alone doesn't close the window.
            if (Services.GetService<IGuildManager>().Guild is not null) OnCloseClicked();
        });
        WaitingForServer.ActiveSelf = true;
        Invites.GetAllInvitesForApplicant();
        RequireName();
    }

    protected override void LateInit()
    {
        base.LateInit();
        Hint.Config = new(HintType, Loca.Get(HintType));
        Hint.Refresh();
    }

    private void ShowInvites()
    {
        // True sorts before false here, so invitations from guilds come first, and each group
        // keeps its order. The result is a new list, so filling it up leaves the manager's own
        // alone.
        var invites = Invites.ApplicantInvites.OrderByDescending(static invite => invite.Data.CreatedByGuild).ToList<VOApplicantGuildInvite?>();
        while (invites.Count < (int)Const.Get("max_guild_invites")) invites.Add(null);
        // With a maximum of 5, two invites are followed by three nulls, which become places with
        // the search button.
        InviteList.Show(
            invites, static (GuildApplicantInviteViewModel view, VOApplicantGuildInvite? invite) => view.SetData(invite, showSearchButton: true),
            static view => view.SetData(null, showSearchButton: false), keepPage: true);
        WaitingForServer.ActiveSelf = false;
    }
}
