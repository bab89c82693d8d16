/*
 * Shows one place in the player's list of applications and invitations. SetData keeps the invite,
 * and Refresh picks what is seen: who began it, the way to the search, or nothing. The three
 * answers go through Ask, which calls the invite manager only once the player agrees. It then
 * calls an operation of the window by name through the scene object, so the row holds no reference
 * to its window.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Text;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Social.Guilds.Invites;

/// <summary>A guild that the player has applied to or that invites him, or room for another application.</summary>
public class GuildApplicantInviteViewModel : ViewModelBehavior
{
    private VOApplicantGuildInvite? invite;
    private bool showSearchButton;

    public SceneObject OccupiedState = null!, EmptyState = null!, ByApplicantState = null!, ByGuildState = null!;
    public Text GuildName = null!, Date = null!;

    private IGuildInviteManager Invites => Services.GetService<IGuildManager>().GetInviteManager();

    /// <param name="invite">None for a place that is empty.</param>
    /// <param name="showSearchButton">An empty place leads to the search.</param>
    public void SetData(VOApplicantGuildInvite? invite, bool showSearchButton)
    {
        (this.invite, this.showSearchButton) = (invite, showSearchButton);
        Refresh();
    }

    public virtual void Refresh()
    {
        (OccupiedState.ActiveSelf, EmptyState.ActiveSelf) = (invite is not null, invite is null && showSearchButton);
        // With neither an invite nor the search button, both states are off by now.
        if (invite is null) return;

        (ByApplicantState.ActiveSelf, ByGuildState.ActiveSelf) = (!invite.Data.CreatedByGuild, invite.Data.CreatedByGuild);
        (GuildName.Content, Date.Content) = (invite.GuildName ?? "", DateUtils.LocalMessageDateString(invite.Data.CreatedTime!));
    }

    /// <summary>Takes back an application.</summary>
    [Operation]
    public void DeleteInvite() => Ask(
        "guild_invite_delete_confirmation", "icon_bin", nameof(GuildApplicantInvitesWindow.OnDeletedInvite),
        static (invites, id) => invites.RemoveInvite(id));

    /// <summary>
    /// This one closes the window, while deleting and declining leave it open and waiting for the
    /// new list.
    /// </summary>
    [Operation]
    public void AcceptInvite() => Ask(
        "guild_invite_accept_from_guild_confirmation", "envelope_full", nameof(BaseWindow.OnCloseClicked),
        static (invites, id) => invites.AcceptInviteSentByGuild(id));

    [Operation]
    public void DeclineInvite() => Ask(
        "guild_invite_decline_from_guild_confirmation", "icon_close", nameof(GuildApplicantInvitesWindow.OnDeletedInvite),
        static (invites, id) => invites.DeclineInviteSentByGuild(id));

    private void Ask(string question, string icon, string windowOperation, Action<IGuildInviteManager, string> act)
    {
        // Held in a local, since SetData may give this row another invite while the question is
        // open.
        if (invite is not { } asked) return;
        Bus.Ask(this, question, icon, () =>
        {
            act(Invites, $"{asked.Data.Id}");
            // The name must be that of an operation; nameof makes the compiler notice when it is
            // renamed.
            Object.Call(windowOperation);
        }, "guild", Markup.Escape(asked.GuildName ?? ""));
    }
}
