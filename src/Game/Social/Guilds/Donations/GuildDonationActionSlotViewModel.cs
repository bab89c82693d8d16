/*
 * Draws a donation slot in one of two states. While the goal collects, SetData shows the price,
 * the progress and the donate button; afterwards the collect button and a hint take their place,
 * and ShowCollecting settles whether the player can use that button. SetData also keeps the
 * donation and mayDonate for the click handlers. A click to give opens GuildDonateNotification,
 * while a click to collect is passed on through the scene object.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Progress.Actions;
using Halvorn.Fennic.Progress.Events;
using Halvorn.Fennic.Rules.Guilds;
using Halvorn.Fennic.Rules.Guilds.Donations;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Kit.Amounts;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Social.Guilds.Donations;

/// <summary>Shows how far a donation has come. Members give to it, and the leads fetch what it was for.</summary>
public sealed class GuildDonationActionSlotViewModel : ViewModelBehavior
{
    private IGuildDonation? donation;
    /// <summary>
    /// Tells whether the donation still collects, not whether this player may give; the donation
    /// manager answers that on the click.
    /// </summary>
    private bool mayDonate;

    public SceneObject PriceBase = null!;
    public Image Icon = null!, CurrencyIcon = null!, RedeemLockedIcon = null!;
    public Text Title = null!, Description = null!, Price = null!, Hint = null!;
    public ProgressBar ProgressBar = null!;
    public Button Donate = null!, CollectDonation = null!;

    /// <summary>
    /// Looked up on first use and then kept for as long as this view model lives.
    /// </summary>
    private IGuildManager Guilds => field ??= Services.GetService<IGuildManager>();
    private IEventManager Events => field ??= Services.GetService<IEventManager>();

    /// <param name="shown">None hides the slot.</param>
    public void SetData(IGuildDonation? shown)
    {
        donation = shown;
        var template = shown is null ? null : Guilds.GetDonationManager().GetDonationTemplate(shown.TemplateId);
        // A donation whose template isn't known is hidden just like none, since price, currency
        // and action come from the template.
        Object.ActiveSelf = template is not null;
        if (shown is null || template is null) return;

        Icon.Sprite = VOGuildDonationTemplate.GetIcon(shown.TemplateId);
        Title.Content = Loca.Get(shown.TemplateId);
        Description.Content = VOGuildDonationTemplate.GetDescriptionTranslation(shown.TemplateId);
        CurrencyIcon.Sprite = IconUtils.GetIconForCurrency(template.Currency);
        Price.Content = StringUtils.FormatNumber(template.Price);
        mayDonate = new DonationGoal(template.Price, shown.Donated, shown.Redeemed is not null).Collects;
        // These switches and the two below hang on the same value, so the two states can't show
        // together.
        PriceBase.ActiveSelf = ProgressBar.Object.ActiveSelf = Donate.Object.ActiveSelf = mayDonate;
        CollectDonation.Object.ActiveSelf = Hint.Object.ActiveSelf = !mayDonate;
        if (mayDonate)
        {
            ProgressBar.CustomText = StringUtils.FormatNumber(shown.Donated);
            ProgressBar.UpdateCurrentAndMaxAmount(shown.Donated, template.Price);
            RedeemLockedIcon.Object.ActiveSelf = false;
        }
        else ShowCollecting(template);
    }

    [Operation]
    public void OnDonateClicked()
    {
        if (!mayDonate || donation is null) return;
        var donations = Guilds.GetDonationManager();
        // Asked at the click and not in SetData, so the answer is the current one and the player
        // learns why he is blocked.
        if (!donations.MayDonate()) donations.ShowDonationBlockedPopup();
        else
            Bus.Show(new ShowPopupMessage(this, typeof(GuildDonateNotification), null,
                new GuildDonateNotificationData { Title = Loca.Get("guild_popup_donate_title"), Donation = donation }));
    }

    [Operation]
    public void OnCollectDonationClicked()
    {
        // The handler is named by a string, so the compiler won't notice if it is renamed; the two
        // have to be changed together.
        if (donation is not null) Object.Call("RedeemDonation", donation);
    }

    /// <summary>A guild has one event at a time.</summary>
    private void ShowCollecting(IGuildDonationTemplate template)
    {
        // If there is no member, the comparison with true makes it false, and the button stays
        // off.
        var leads = Guilds.UserMember?.Role.May(GuildDeed.RunDonations) == true;
        // Only a donation that starts a guild event can be blocked, and only while another one
        // runs; one with a different action can be fetched meanwhile.
        var blocked = template.Action is StartGuildEventAction
            && Events.CurrentEvents.Any(static running => running.Template?.IsGuildEvent == true);
        RedeemLockedIcon.Object.ActiveSelf = blocked;
        CollectDonation.Interactable = leads && !blocked;
        // The block comes first, so leads and other members read the same reason during an event.
        // A lead who can fetch gets an empty hint.
        Hint.Content = blocked ? Loca.Get("guild_donations_event_blocked") : leads ? "" : Loca.Get("guild_donations_leads_fetch");
    }
}
