/*
 * Shows the guild's unredeemed donations beside its running guild event, and lets members with the
 * right start and redeem donations. It keeps no list of its own: it asks the donation manager to
 * refresh and paints when a DonationsChangedMessage comes. Starting, redeeming and giving are
 * reported by messages as well, which Tell turns into a popup and mostly a new request. The event
 * comes from the event manager, and a timer counts down what is left of it.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Progress.Events;
using Halvorn.Fennic.Rules.Guilds;
using Halvorn.Fennic.Ui.Kit.Lists;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Social.Guilds.Donations;

/// <summary>Shows what the guild collects for, and the event that it has got for it. Its leads start and fetch donations here.</summary>
public sealed class GuildDonationRankingWindow : GuildBaseWindow
{
    private IUserEvent? currentEvent;

    public SwipeListConfig DonationActionConfig = null!;
    public SceneObject WaitForServerDonateActions = null!, Empty = null!, ActiveEventInfo = null!, InactiveEventInfo = null!;
    public Text EventName = null!, EventTimer = null!;
    public Image EventIcon = null!;

    private IGuildManager Guilds => Services.GetService<IGuildManager>();
    private IGuildDonationManager Donations => Guilds.GetDonationManager();

    [Operation]
    public void RefreshAll() => RefreshDonations();

    [Operation]
    public void RefreshDonations()
    {
        // Turned on before the request, because the manager may announce its list at once. The
        // other way round, ShowDonations could turn it off first and it would then stay on.
        WaitForServerDonateActions.ActiveSelf = true;
        Donations.RefreshDonations();
    }

    /// <summary>What the guild collects for already isn't offered again.</summary>
    [Operation]
    public void OpenSelectDonateActionPopup()
    {
        // A list that hasn't come counts as empty. Redeemed donations don't hold a template back
        // here; the popup itself later drops those that can't be used again.
        var open = (Donations.GetActiveDonations() ?? []).Where(static donation => donation.Redeemed is null)
            .Select(static donation => donation.TemplateId).ToHashSet();
        var choice = new SelectGuildDonateActionNotificationData
        {
            Title = Loca.Get("guild_popup_select_donation_action_title"),
            DonationTemplates = [.. Donations.GetGuildDonationTemplates().Where(template => !open.Contains($"{template.Id}"))],
        };
        Bus.Show(new ShowPopupMessage(this, typeof(SelectGuildDonateActionNotification), null, choice));
    }

    [Operation]
    public void ShowCurrentEvent()
    {
        if (currentEvent?.Template is { } template) Services.GetService<IEventManager>().GetEventWizard(template).OpenEventPopup();
    }

    /// <summary>A slot has been asked for what is in it.</summary>
    [Operation]
    public void RedeemDonation(IGuildDonation donation)
    {
        // Without a member the comparison gives false, so nothing is sent, just as for a role that
        // lacks the right.
        if (Guilds.UserMember?.Role.May(GuildDeed.RunDonations) == true) Donations.RedeemDonation(donation);
    }

    protected override void Init()
    {
        base.Init();
        ListenTo<DonationsChangedMessage>(_ => ShowDonations());
        ListenTo<GuildDonationsOutdatedMessage>(_ => RefreshDonations());
        ListenTo<DonationStartedMessage>(started => Tell(
            started.Result, "guild_popup_donation_started", "guild_popup_donation_start_failed", Icons.SUCCESS));
        ListenTo<DonationRedeemedMessage>(redeemed => Tell(
            redeemed.Result, "guild_popup_donation_redeemed", "guild_popup_donation_redeem_failed", Icons.GUILD_DONATION));
        // This message has a flag and a reason instead of a result, so success is turned into
        // GuildAnswer.Success for Tell to treat it like the other two.
        ListenTo<DonationDonatedMessage>(donated => Tell(
            donated.Failed ? donated.FailedReason : GuildAnswer.Success, "guild_popup_donate_success", "guild_popup_donate_failed",
            Icons.SUCCESS, "value", StringUtils.FormatNumber(donated.RankPointsIncrease)));
        // ShowDonations turns the waiting sign off, so while a request is under way the painting
        // is left to its answer.
        ListenTo<EventsChangedMessage>(_ =>
        {
            RefreshEvent();
            // Another event can be fetched only when this one is over.
            if (!WaitForServerDonateActions.ActiveSelf) ShowDonations();
        });
        RefreshEvent();
        RefreshDonations();
    }

    protected override void OnTimerTick()
    {
        // An event without a template or a RemoveDate counts as having 0 left, and is taken off
        // like one that has run out.
        var left = currentEvent?.Template?.RemoveDate?.GetRemainingSeconds() ?? 0;
        if (left > 0) EventTimer.Content = DateUtils.timeSpanString(left);
        else ShowEvent(null);
    }

    /// <summary>The guild may just have got one for what it has collected.</summary>
    private void RefreshEvent() => ShowEvent(Services.GetService<IEventManager>().CurrentEvents
        .FirstOrDefault(static running => running.Template?.IsGuildEvent == true));

    /// <summary>
    /// The field, the two panels and the timer change together here, so the timer doesn't go on
    /// ticking once there is no event.
    /// </summary>
    private void ShowEvent(IUserEvent? running)
    {
        currentEvent = running;
        (ActiveEventInfo.ActiveSelf, InactiveEventInfo.ActiveSelf) = (running is not null, running is null);
        if (running?.Template is { } template)
        {
            EventName.Content = template.Name;
            EventIcon.Sprite = template.GetIcon();
            StartTimer(1);
        }
        else StopTimer();
    }

    private void ShowDonations()
    {
        WaitForServerDonateActions.ActiveSelf = false;
        // Empty and the slots are both set from this one list, so they can't disagree.
        var open = (Donations.GetActiveDonations() ?? []).Where(static donation => donation.Redeemed is null).ToList();
        Empty.ActiveSelf = open.Count == 0;
        DonationActionConfig.Show(
            open, static (GuildDonationActionSlotViewModel slot, IGuildDonation donation) => slot.SetData(donation), keepPage: true);
    }

    /// <summary>Says how a deed has ended. Who is no longer a member has nothing more to do here.</summary>
    private void Tell(string answer, string successKey, string failureKey, string icon, params string[] tokens)
    {
        // A former member gets no refresh, and closing the popup closes the window too. After any
        // other answer, failures included, the list is asked for again, since what is shown may be
        // out of date.
        var outside = answer == GuildAnswer.NoMember;
        if (!outside) RefreshDonations();
        // The answer is part of the key of a failure's text, so each answer needs a text under
        // each failure key, while the title is shared. The tokens reach only the success text.
        Bus.Show(answer == GuildAnswer.Success
            ? new ShowTextMessage(this, Loca.Get($"{successKey}_text", tokens), Loca.Get($"{successKey}_title"), icon)
            : new ShowTextMessage(
                this, Loca.Get($"{failureKey}_{answer}_text"), Loca.Get($"{failureKey}_title"), Icons.ATTENTION,
                onClose: outside ? _ => OnCloseClicked() : null));
    }
}
