/*
 * Shows one invitation or application in a list and turns its buttons into calls on the invite
 * manager. Setting Invite refreshes the view at once, and null switches it to the empty state.
 * Accepting, declining and removing share Ask, which acts only after the player confirms and then
 * calls OnUpdateInvites by name, with which GuildInvitesWindow shows its waiting state.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Text;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Ui.Kit;

namespace Halvorn.Fennic.Social.Guilds.Invites;

/// <summary>Somebody who wants to join the player's guild, or was invited to it.</summary>
public class GuildInviteViewModel : ViewModelBehavior
{
    public SceneObject OccupiedState = null!, EmptyState = null!, ByApplicantState = null!, ByGuildState = null!;
    public Text Username = null!, Date = null!, Level = null!;

    /// <summary>None for a place that is empty.</summary>
    public VOGuildInvite? Invite
    {
        get;
        set
        {
            field = value;
            Refresh();
        }
    }

    private IGuildInviteManager Invites => Services.GetService<IGuildManager>().GetInviteManager();

    public virtual void Refresh()
    {
        (OccupiedState.ActiveSelf, EmptyState.ActiveSelf) = (Invite is not null, Invite is null);
        // An empty place stops here, so the texts and the marks of origin keep their previous
        // values.
        if (Invite is not { } invite) return;

        (ByApplicantState.ActiveSelf, ByGuildState.ActiveSelf) = (!invite.Data.CreatedByGuild, invite.Data.CreatedByGuild);
        (Username.Content, Level.Content) = (invite.Username ?? "", $"{invite.Level}");
        Date.Content = DateUtils.LocalMessageDateString(invite.Data.CreatedTime!);
    }

    [Operation]
    public void AcceptInvite() => Ask("guild_invite_accept_confirmation", "envelope_full", static (invites, id) => invites.AcceptInvite(id));

    [Operation]
    public void DeclineInvite() => Ask("guild_invite_decline_confirmation", "icon_close", static (invites, id) => invites.DeclineInvite(id));

    /// <summary>Takes back an invitation.</summary>
    [Operation]
    public void RemoveInvite() =>
        Ask("guild_invite_delete_from_guild_confirmation", "icon_bin", static (invites, id) => invites.RemoveInviteSentByGuild(id));

    [Operation]
    public void VisitZaz()
    {
        // Only a letter written by the applicant leads to a visit; for one sent by the guild, or
        // for an empty place, nothing happens.
        if (Invite is { Data.CreatedByGuild: false }) Object.Call(nameof(GuildInvitesWindow.VisitApplicant), Invite);
    }

    private void Ask(string question, string icon, Action<IGuildInviteManager, string> act)
    {
        // The invite is held in a local, so the confirmed action concerns the one that was asked
        // about, even if this place has been given another meanwhile.
        if (Invite is not { } invite) return;
        Bus.Ask(this, question, icon, () =>
        {
            act(Invites, $"{invite.Data.Id}");
            Object.Call(nameof(GuildInvitesWindow.OnUpdateInvites));
        }, "user", Markup.Escape(invite.Username ?? ""), "words", Markup.Escape(invite.Data.Message ?? ""));
    }
}
