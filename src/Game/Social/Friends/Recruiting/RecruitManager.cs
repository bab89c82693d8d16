/*
 * Handles both sides of recruiting: it makes the player's own link and follows the link of
 * somebody else. A recruiting link and the user data may arrive in either order, so
 * deepLinkMessage and userDataReceived remember which has come, and HandleRecruitment runs once
 * both are there. Recruiting figures are requested through FriendsService, merged into the user in
 * OnRecruitInfo and announced with a RecruitDataReceivedMessage. The reward templates are loaded
 * through GetRequest and kept sorted.
 */
using Halvorn.Core.Application;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Device;
using Halvorn.Fennic.App.Links;
using Halvorn.Fennic.App.Templates;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Progress.Levels;
using Halvorn.Fennic.Rules.Friends;
using Halvorn.Fennic.Ui.Kit.FadingTexts;

namespace Halvorn.Fennic.Social.Friends.Recruiting;

/// <inheritdoc cref="IRecruitManager"/>
public sealed class RecruitManager : InitializableService, IRecruitManager, ITemplateRequester, IConfigurable
{
    private readonly IUserManager userManager;
    private readonly FriendsService service;
    /// <summary>
    /// The last recruiting link received, kept until a shutdown that follows a login.
    /// </summary>
    private DeepLinkMessage? deepLinkMessage;
    private bool userDataReceived;
    private string link = "";

    /// <summary>A link may start the game, so it is listened for from the very beginning and through all restarts.</summary>
    public RecruitManager(IMessageBus messageBus, IUserManager userManager, FriendsService service) : base(messageBus)
    {
        (this.userManager, this.service) = (userManager, service);
        // These two subscriptions belong to the constructor and not to InitializeSelf, as
        // DeInitializeSelf doesn't end them; adding them on each start would handle a link several
        // times.
        messageBus.Subscribe<DeepLinkMessage>(OnDeepLink);
        messageBus.Subscribe<UserDataReceivedMessage>(_ => OnUserData());
    }

    public IReadOnlyList<RecruitRewardTemplate> RecruitReward
    {
        get;
        // Sorting into a new list gives RecruitRewardViewModel its order: rewards at 50, 10 and 25
        // points end up at the indexes 2, 0 and 1.
        set => field = [.. value.OrderBy(static step => step.RequiredPoints)];
    } = [];

    private IUser User => userManager.User;

    public ITemplateRequest GetRequest() => new TemplateRequest<List<RecruitRewardTemplate>>(
        (received, _) => RecruitReward = received, "friends", "getRecruitRewardTemplates");

    public void CreateRefLink()
    {
        // The user's id is appended to the configured link without a separator, so the link must
        // already end where the id belongs.
        Clipboard.Text = $"{Loca.Get("friend_recruit_deeplink_text")}\n{link}{User.Id}";
        Bus.Publish(new ShowFadingTextMessage(this, Loca.Get("copied_to_clipboard"), 1.5f, 0.5f, FadingTextSortLayer.Overlay));
    }

    public void GetRecruitInfo() => service.GetRecruitInfo();

    public void DebugHandleRecruitment(string recruiterID)
    {
        // Neither the newcomer check nor the server's answer is awaited here: the referrer is set
        // and the invitation created at once.
        new RecruitSuccessCommand(recruiterID).Execute();
        User.Referrer = RecruitTerms.Referrer;
        ServiceLocator.GetService<IFriendsManager>().Invites.CreateInviteById(recruiterID);
    }

    void IConfigurable.Configure(IConfig config) => link = config.GetValue("recruiting/link") ?? "";

    protected override void InitializeSelf()
    {
        service.getRecruitInfo.OnComplete += OnRecruitInfo;
        IsInitializedSelf = true;
    }

    protected override void DeInitializeSelf()
    {
        // This must mirror the subscription in InitializeSelf, or a restart would process each
        // answer twice.
        service.getRecruitInfo.OnComplete -= OnRecruitInfo;
        // If nobody has logged in yet, the next run has to follow the link.
        if (userDataReceived) deepLinkMessage = null;
        userDataReceived = false;
    }

    private void OnDeepLink(DeepLinkMessage message)
    {
        // Links of other types are ignored and don't replace a recruiting link that is still
        // waiting.
        if (message.LinkType != DeepLinkType.recruit_friend) return;
        deepLinkMessage = message;
        if (userDataReceived) HandleRecruitment(message);
    }

    private void OnUserData()
    {
        userDataReceived = true;
        if (deepLinkMessage is { } message) HandleRecruitment(message);
    }

    /// <summary>Links come from outside: only what can be a player's id is one.</summary>
    private void HandleRecruitment(DeepLinkMessage message)
    {
        // The first parameter must be exactly 24 hexadecimal digits; further parameters are
        // ignored. An id of 23 characters, one containing a "g" or the player's own id ends the
        // handling here, before anything is sent.
        if (message.Parameters is not [{ Length: 24 } recruiter, ..] || !recruiter.All(char.IsAsciiHexDigit) || User.Id == recruiter) return;
        // The level provider may have no level yet; the experience stored with the user then
        // decides.
        var xp = ServiceLocator.GetService<IUserLevelProvider>().Level?.Xp ?? User.CurrentXp;
        if (RecruitTerms.IsNewcomer(xp, User.RecruitData is not null))
        {
            new RecruitSuccessCommand(recruiter, () =>
            {
                // The referrer is set before the message goes out, because listeners may rely on
                // finding it. Both wait for the server to confirm the recruiter.
                User.Referrer = RecruitTerms.Referrer;
                Bus.Publish(new RecruitMessage(this));
            }).Execute();
        }
        var friends = ServiceLocator.GetService<IFriendsManager>();
        // The invitation doesn't depend on being a newcomer or on the server's answer: an
        // established player who follows the link gets it too, unless the recruiter is already in
        // his list.
        if (friends.Friends.All(friend => friend.Id != recruiter)) friends.Invites.CreateInviteByLink(recruiter);
    }

    /// <summary>Whoever has recruited his first player since the login has something to show only now.</summary>
    private void OnRecruitInfo(GetRecruitInfoResult result)
    {
        // What he has taken since he asked stays taken.
        if (result.Recruited is { } answer && User.RecruitData is { } known)
            answer.RewardsClaimed = [.. answer.RewardsClaimed.Union(known.RewardsClaimed)];
        // An empty answer keeps the record that is already known instead of erasing it.
        User.RecruitData = result.Recruited ?? User.RecruitData;
        Bus.Publish(new RecruitDataReceivedMessage(this));
    }
}
