using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Rules.Friends;
using Halvorn.Fennic.Ui.Kit.Lists;

namespace Halvorn.Fennic.Social.Guilds.Invites;

/// <summary>Shows the guild's leads who wants to join and who was invited.</summary>
public class GuildInvitesWindow : GuildBaseWindow
{
    private IGuildManager guilds = null!;

    public SceneObject WaitingForServer = null!, Content = null!, NoInvitesText = null!;
    public SwipeListConfig InvitesList = null!;
    public TextField UserSearchField = null!;

    /// <summary>Ends the search for members; the other begins it again.</summary>
    public Button SetSearchingButton = null!, ResumeSearchingButton = null!;

    private IGuildInviteManager Invites => guilds.GetInviteManager();

    /// <summary>Invites the player with the number that is written there.</summary>
    [Operation]
    public void SendInviteToUser()
    {
        var id = UserSearchField.Value.Trim();
        if (id.Length != Friendship.SupportIdLength)
        {
            Bus.Warn(this, "popup_guild_invites_invalid_id");
            return;
        }
        Invites.CreateInviteFromGuild(id);
        UserSearchField.Set("");
        Wait(true);
    }

    [Operation]
    public void StopSearching() => SetSearching(true);

    [Operation]
    public void ResumeSearching() => SetSearching(false);

    /// <summary>Asks first.</summary>
    /// <param name="searching">Whether the guild looks for members now. It will do the opposite.</param>
    [Operation]
    public void SetSearching(bool searching) => Bus.Ask(
        this, $"popup_guild_invites_set_searching_{(searching ? "enabled" : "disabled")}", "icon_guild_application_blocked", () =>
        {
            if (guilds.Guild is not { } guild) return;
            guilds.SetSearching(!searching);
            Invites.SetSearching($"{guild.Id}", !searching);
            ShowSearching();
            if (!searching) return;
            // The server drops them all.
            Invites.GuildInvites.Clear();
            ShowInvites();
        });

    [Operation]
    public void VisitApplicant(VOGuildInvite invite)
    {
        OnCloseClicked();
        Invites.VisitApplicantZaz($"{invite.Data.UserId}", invite.Username ?? "");
    }

    /// <summary>What is shown is about to change.</summary>
    [Operation]
    public void OnUpdateInvites() => Wait(true);

    protected override void registerServices()
    {
        base.registerServices();
        guilds = Services.GetService<IGuildManager>();
    }

    protected override void Init()
    {
        base.Init();
        ListenTo<AllGuildInvitesReceivedMessage>(_ =>
        {
            ShowInvites();
            ShowSearching();
            Wait(false);
        });
        ListenTo<NewGuildInvitesAvailableMessage>(_ => Invites.GetAllInvitesForGuild(forceRefresh: false));
        Wait(true);
        ShowSearching();
        Invites.GetAllInvitesForGuild(forceRefresh: true);
    }

    protected override void LateInit()
    {
        base.LateInit();
        // He was thrown out on his way home, to where this was to open.
        if (guilds.Guild is null) OnCloseClicked();
    }

    private void ShowSearching()
    {
        var searching = guilds.Guild is { Searching: true };
        (SetSearchingButton.Interactable, SetSearchingButton.Object.ActiveSelf) = (searching, searching);
        ResumeSearchingButton.Object.ActiveSelf = !searching;
    }

    private void ShowInvites()
    {
        var empty = Invites.GuildInvites.Count == 0;
        (NoInvitesText.ActiveSelf, InvitesList.Object.ActiveSelf) = (empty, !empty);
        InvitesList.Show(
            Invites.GuildInvites.OrderBy(static invite => invite.Data.CreatedByGuild),
            static (GuildInviteViewModel view, VOGuildInvite invite) => view.Invite = invite, static view => view.Invite = null, keepPage: true);
    }

    private void Wait(bool waits) => (WaitingForServer.ActiveSelf, Content.ActiveSelf) = (waits, !waits);
}
