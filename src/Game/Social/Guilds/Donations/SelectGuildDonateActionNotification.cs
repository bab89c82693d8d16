/*
 * Offers the templates from its data that the donation manager finds free, and starts the chosen
 * one. ProcessData fills the list, a click on an entry leads to SelectDonateAction, and
 * StartDonation is called only after a yes. How the start ended is told later by the manager's
 * DonationStartedMessage.
 */
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Rules.Guilds;
using Halvorn.Fennic.Ui.Kit.Lists;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Social.Guilds.Donations;

/// <summary>Lets the guild's leads choose what it collects for next.</summary>
public sealed class SelectGuildDonateActionNotification : AbstractNotification<SelectGuildDonateActionNotificationData>
{
    public SwipeListConfig DonateActionsConfig = null!;
    public SceneObject Empty = null!;

    private IGuildManager Guilds => Services.GetService<IGuildManager>();

    /// <summary>One of them was clicked.</summary>
    [Operation]
    public void SelectDonateAction(IGuildDonationTemplate template)
    {
        Close();
        // Having no member gives null, which isn't true, so that is refused like a role without
        // the right.
        if (Guilds.UserMember?.Role.May(GuildDeed.RunDonations) != true)
            ShowPopup(
                Loca.Get("start_donation_insufficient_role_text"), Loca.Get("start_donation_insufficient_role_title"), Icons.ATTENTION);
        else
            Bus.Show(new ShowTextMessageYesNo(
                this, Loca.Get("start_donation_confirmation_text", "title", Loca.Get($"{template.Id}")),
                Loca.Get("start_donation_confirmation_title"), Icons.GUILD_DONATION,
                _ => Guilds.GetDonationManager().StartDonation(template)));
    }

    /// <summary>What the guild has had, and what it collects for, isn't offered.</summary>
    protected override void ProcessData(SelectGuildDonateActionNotificationData data)
    {
        // Null means free to start. Sorting by MinLevel puts what is open before what is locked:
        // at guild level 5, templates for 1, 3 and 5 come before one for 8.
        var offered = data.DonationTemplates.Where(template => Guilds.GetDonationManager().GetActiveDonationForTemplate(template) is null)
            .OrderBy(static template => template.MinLevel).ToList();
        Empty.ActiveSelf = offered.Count == 0;
        DonateActionsConfig.Show(
            offered, static (SelectableGuildDonateActionViewModel view, IGuildDonationTemplate template) => view.Template = template);
    }
}
