/*
 * Shows the guild's places in a paged list, with either the donation ranking or the details of a
 * chosen member beside it. Init subscribes to messages, shows the waiting states and asks for the
 * ranking; LateInit asks for the members. The answers arrive as messages, upon which the slots or
 * the ranking are rebuilt from the managers' current data. DetailView.Member is the one record of
 * who is selected, and the slots' highlights and the buttons' actions go by it.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Constants;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.Guilds;
using Halvorn.Fennic.Rules.Guilds.Donations;
using Halvorn.Fennic.Social.Guilds.Donations;
using Halvorn.Fennic.Ui.Kit.Lists;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Social.Guilds.Members;

/// <summary>Lists the members of the guild, and beside them who gave the most or, after a click on one, what can be done with him.</summary>
public class GuildMemberWindow : GuildBaseWindow
{
    private IGuildManager guilds = null!;

    public Text? DonationRankingTimeText;
    public ListConfig DonationRankingConfig = null!;
    public GuildMemberViewModel DetailView = null!;
    public Button VisitButton = null!, RoleButton = null!, LeaveButton = null!;
    public SceneObject WaitForServer = null!, WaitForServerRanking = null!, DefaultDonationContainer = null!, NoDonations = null!, DetailPanel = null!;
    public SwipeListPager SwipelistPager = null!;
    public SwipeListConfig MemberListConfig = null!;

    private IGuildMemberManager Members => guilds.GetMemberManager();

    [Operation]
    public void SlotSelected(GuildMemberSlotData slot)
    {
        // Called by name from GuildMemberSlotViewModel.Select. An occupied place opens the
        // details, a locked one points to donations, and a free one leads to the invitations if
        // the player's role allows them.
        if (slot.Member is not null) ShowDetails(slot.Member);
        else if (slot.Locked)
            Bus.Warn(this, "guild_member_slot_locked", new NotificationButton(
                Loca.Get("goto_guild_donation_window"), _ => guilds.GetDonationManager().ShowWindow()));
        else if (guilds.UserMember?.Role.May(GuildDeed.Invite) == true) guilds.GetInviteManager().ShowGuildInviteWindow();
        else Bus.Warn(this, "guild_member_slot_insufficient_role");
    }

    [Operation]
    public void OnVisitClicked()
    {
        // The actions on a member take him from the detail view, so they need one to be shown
        // there.
        var member = DetailView.Member!;
        Members.VisitGuildMember($"{member.UserId}", member.Username);
        OnCloseClicked();
    }

    [Operation]
    public void OnRoleClicked() => Bus.Show(new ShowPopupMessage(
        this, typeof(ChangeGuildMemberRoleNotification), [],
        new ChangeRoleNotificationData { Title = Loca.Get("guild_popup_edit_member_title"), Member = DetailView.Member! }));

    [Operation]
    public void OnLeaveClicked() => Members.DeleteMember(DetailView.Member!.Id);

    [Operation]
    public void OnHideDetailView()
    {
        // The ranking is fetched anew when the details close, as gifts may have come in meanwhile.
        AskForRanking();
        ShowDetails(null);
    }

    protected override void registerServices()
    {
        base.registerServices();
        guilds = Services.GetService<IGuildManager>();
    }

    protected override void Init()
    {
        base.Init();
        ListenTo<GuildMemberDataReceivedMessage>(_ => OnMembersReceived());
        ListenTo<GuildReceivedMessage>(_ => ShowSlots());
        ListenTo<MemberDeletedMessage>(_ => ShowSlots());
        ListenTo<MemberRoleChangedMessage>(_ => ShowSlots());
        ListenTo<DonationRankingChangedMessage>(_ => ShowRanking());
        // The negative span gives the moment at which the ranking's period began, counted back
        // from now.
        var since = EpochTime.FromDelta(-(long)DonationRanking.Period.TotalSeconds);
        DonationRankingTimeText?.Content = Loca.Get("window_guild_member_don_ranking_time", "time", DateUtils.LocalDateOnlyString(since));
        // The window starts without a selection and with the waiting signs on, until the answers
        // replace them.
        ShowDetails(null);
        ShowList(false);
        AskForRanking();
    }

    /// <summary>Only now is the window in sight that shows the answers.</summary>
    protected override void LateInit()
    {
        base.LateInit();
        // He was thrown out on his way home, to where this was to open.
        if (guilds.Guild is null) OnCloseClicked();
        else Members.RefreshMemberList();
    }

    private void OnMembersReceived()
    {
        // A fresh list also closes the details, unlike the other messages, which rebuild the slots
        // and keep the selection where the member still exists.
        ShowSlots();
        ShowList(true);
        ShowDetails(null);
    }

    /// <summary>All places that the guild has, those who came first at the front, and the one that it could collect for.</summary>
    private void ShowSlots()
    {
        // Members without a joining date sort to the front. With 3 members and room for 5, the
        // list gets 3 occupied places, 2 free ones and 1 locked one, 6 in all.
        if (guilds.Guild is not { } guild) return;
        var slots = guild.Members.OrderBy(static member => member.Created?.DateTime).Select(static member => new GuildMemberSlotData(member)).ToList();
        while (slots.Count < guild.MaxMembers) slots.Add(new());
        // A view's data is cleared when its place is no longer used, which hides it. Keeping the
        // page spares the player a jump back to the start after an update.
        MemberListConfig.Show(
            slots.Append(new(Locked: true)), static (GuildMemberSlotViewModel view, GuildMemberSlotData slot) => view.Data = slot,
            static view => view.Data = null, keepPage: true);
        // Whoever is gone is not shown any longer.
        if (DetailView.Member is { } shown) ShowDetails(Members.GetMemberByMemberId($"{shown.Id}"));
    }

    private void ShowDetails(IGuildMember? member)
    {
        (DetailView.Member, DetailPanel.ActiveSelf) = (member, member is not null);
        MarkSelected();
        // The selection is marked even when nobody is shown, so that the old highlight goes. The
        // buttons need the player's own entry to compare with and stay as they are without it.
        if (member is null || guilds.UserMember is not { } user) return;
        var own = member.Id == user.Id;
        VisitButton.Object.ActiveSelf = !own;
        RoleButton.Object.ActiveSelf = user.Role.MayManage(member.Role);
        // Leaving is offered on the player's own entry alone, and the rule for his role also takes
        // the number of members into account.
        LeaveButton.Object.ActiveSelf = own && user.Role.MayLeave(guilds.Guild!.Members.Count());
    }

    /// <summary>Those that stay empty on the last page show members on others.</summary>
    private void MarkSelected()
    {
        // Hidden views are included because they can come into sight later, when the player turns
        // the page, and must carry the right highlight by then.
        foreach (var slot in MemberListConfig.Object.FindAllBelow<GuildMemberSlotViewModel>(hidden: true))
            slot.SelectedMemberId = DetailView.Member?.Id.Value;
    }

    private void ShowList(bool shown) =>
        (WaitForServer.ActiveSelf, MemberListConfig.Object.ActiveSelf, SwipelistPager.Object.ActiveSelf) = (!shown, shown, shown);

    private void AskForRanking()
    {
        // The waiting sign stays until DonationRankingChangedMessage arrives and ShowRanking swaps
        // it for the list.
        ShowRankingArea(false);
        guilds.GetDonationManager().RefreshRanking();
    }

    private void ShowRankingArea(bool shown) => (WaitForServerRanking.ActiveSelf, DefaultDonationContainer.ActiveSelf) = (!shown, shown);

    /// <summary>What somebody gave in several currencies counts together.</summary>
    private void ShowRanking()
    {
        // The factor turns premium currency into the default one, so that gifts can be added up.
        // The cast drops any fraction.
        var diamond = (int)Const.Get("default_to_premium_factor");
        // Makes one row per giver. With a factor of 10, gifts of 2 premium and 30 default count as
        // 50. The current username is preferred; the name stored with the gift serves for givers
        // who are not in the list of members.
        var givers = (guilds.GetDonationManager().DonationRankingEntries ?? []).GroupBy(static entry => entry.MemberId)
            .Select(gifts => new GuildDonationRankingEntry
            {
                MemberId = gifts.Key, Name = Members.GetMemberByMemberId($"{gifts.Key}")?.Username ?? gifts.First().Name,
                Currency = gifts.First().Currency,
                Amount = gifts.Sum(gift => gift.GetCurrency() == Currency.Premium ? gift.Amount * diamond : gift.Amount),
            })
            .OrderByDescending(static giver => giver.Amount).ToList();
        // A ranking that is missing counts as empty and shows the note that nobody has given
        // anything.
        NoDonations.ActiveSelf = givers.Count == 0;
        DonationRankingConfig.Show(givers, static (GuildDonationEntryViewModel row, GuildDonationRankingEntry giver) => row.SetData(giver));
        ShowRankingArea(true);
    }
}
