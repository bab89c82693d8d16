/*
 * Keeps the player's guild, or null, and steers the features built around it, such as members,
 * donations and contests. On login data or news the service asks for the guild; the answer reaches
 * Receive, which stores it, updates what depends on it and publishes GuildReceivedMessage. Hear
 * compares the news in simulation answers with what is held, and so finds out that the player was
 * taken in or has left. OnUserLeftGuild clears the guild and restarts the features with the
 * templates held at that moment.
 */
using Halvorn.Core.Application;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Text;
using Halvorn.Fennic.App.Constants;
using Halvorn.Fennic.App.Templates;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Items.Locks;
using Halvorn.Fennic.Park.Simulation;
using Halvorn.Fennic.Progress.SystemLog.Shared;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.Guilds;
using Halvorn.Fennic.Social.Guilds.Board;
using Halvorn.Fennic.Social.Guilds.Contests;
using Halvorn.Fennic.Social.Guilds.Donations;
using Halvorn.Fennic.Social.Guilds.Emblems;
using Halvorn.Fennic.Social.Guilds.Events;
using Halvorn.Fennic.Social.Guilds.Founding;
using Halvorn.Fennic.Social.Guilds.History;
using Halvorn.Fennic.Social.Guilds.Invites;
using Halvorn.Fennic.Social.Guilds.Members;
using Halvorn.Fennic.Social.Guilds.Overview;
using Halvorn.Fennic.Social.Guilds.Rankings;
using Halvorn.Fennic.Social.Guilds.Shop;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Popups.Backend;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Social.Guilds;

/// <inheritdoc cref="IGuildManager"/>
public sealed class GuildManager : InitializableService, IGuildManager, ITemplateRequester, IEntryDataProvider, IProductSource
{
    private const int EN_NOTIFICATION_TYPE_GUILD_LEVEL_UP = 510;

    private readonly GuildService service;
    private readonly IBackendNotificationManager notifications;
    /// <summary>
    /// Starts as an empty set, so that the lookups have an object to read before the answer to
    /// GetRequest replaces it.
    /// </summary>
    private GetGuildTemplatesResponse templates = new();
    /// <summary>
    /// Replaced through SetGuild, which tells the member manager too, except in OnUserLeftGuild,
    /// where the features are restarted instead.
    /// </summary>
    private VOGuild? currentGuild;

    /// <summary>The server has said that the player is in no guild. If he is in one later, it has taken him in.</summary>
    private bool guildless;

    /// <summary>
    /// Set by Hear when news comes for a player known to be guildless, and used up by the next
    /// Receive, whatever that brings.
    /// </summary>
    private bool showWelcomePopup;

    public GuildManager(
        IMessageBus messageBus, GuildService service, IGuildHistory history, IBackendNotificationManager notifications,
        IProductManager products)
        : base(messageBus)
    {
        (this.service, this.notifications) = (service, notifications);
        history.RegisterEntryDataProvider(this);
        products.RegisterProductSource(ProductLockReason.Contest, this);
    }

    public override int PriorityNum => 10;

    public IGuild? Guild => currentGuild;
    /// <summary>
    /// Without a guild the member manager is not asked, so reading this does not build the
    /// features.
    /// </summary>
    public IGuildMember? UserMember => currentGuild is null ? null : GetMemberManager().UserMember;

    /// <summary>
    /// In the order in which they begin and hear the news. They are built when somebody first asks for one, since they need this manager.
    /// </summary>
    private IReadOnlyList<IGuildSubManager> Features => field ??=
    [
        ServiceLocator.BuildInstance<GuildInviteManager>(), ServiceLocator.BuildInstance<GuildDonationManager>(),
        ServiceLocator.BuildInstance<GuildContestManager>(), ServiceLocator.BuildInstance<GuildNotificationManager>(),
        ServiceLocator.BuildInstance<GuildEmblemManager>(), ServiceLocator.BuildInstance<GuildMemberManager>(),
        ServiceLocator.BuildInstance<GuildEventManager>(), ServiceLocator.BuildInstance<GuildRankingManager>(),
        ServiceLocator.BuildInstance<GuildShopManager>(),
    ];

    string IEntryDataProvider.Category => "guild";
    string[] IEntryDataProvider.SubTypes => ["created", "level_up", "member_deleted", "invite_admin"];

    Dictionary<string, string> IEntryDataProvider.PreprocessEntryData(string type, Dictionary<string, string> tokens) => tokens;

    public ITemplateRequest GetRequest() =>
        new TemplateRequest<GetGuildTemplatesResponse>((set, _) => templates = set, "guild", "getGuildTemplates");

    public IGuildInviteManager GetInviteManager() => Feature<IGuildInviteManager>();

    public IGuildDonationManager GetDonationManager() => Feature<IGuildDonationManager>();

    public IGuildContestManager GetContestManager() => Feature<IGuildContestManager>();

    public IGuildNotificationManager GetNotificationManager() => Feature<IGuildNotificationManager>();

    public IGuildEmblemManager GetEmblemManager() => Feature<IGuildEmblemManager>();

    public IGuildMemberManager GetMemberManager() => Feature<IGuildMemberManager>();

    public IGuildRankingManager GetRankingManager() => Feature<IGuildRankingManager>();

    public IGuildShopManager GetGuildShop() => Feature<IGuildShopManager>();

    /// <summary>
    /// Without a guild the request is dropped silently, so callers need not check first.
    /// </summary>
    public void ShowWindow<TWindow>(bool animate) where TWindow : GuildBaseWindow
    {
        if (currentGuild is not null) Open<TWindow>(animate);
    }

    /// <summary>
    /// Goes past the check in ShowWindow, because a founder has no guild yet.
    /// </summary>
    public void ShowGuildCreationWindow() => Open<GuildCreationWindow>(animate: true);

    public void ShowOverviewWindow() => ShowWindow<GuildOverviewWindow>(animate: false);

    public void ShowHistoryWindow() => ShowWindow<GuildHistoryWindow>(animate: true);

    /// <summary>
    /// The request is executed in the popup's callback, and onPaymentResult hears there whether it
    /// was paid. The name is escaped for the popup, since it could hold markup, while the request
    /// carries it as typed.
    /// </summary>
    public void CreateGuild(string languageCode, string name, Currency currency, Action<bool>? onPaymentResult)
    {
        var request = new CreateGuildRequest(name, languageCode, currency);
        request.ShowConfirmationPopup(
            Loca.Get("popup_create_guild_confirm_title"), Loca.Get("popup_create_guild_confirm_text", "name", Markup.Escape(name)),
            _ =>
            {
                var paid = ServiceLocator.GetService<IPaymentManager>().ExecuteRequest(request);
                onPaymentResult?.Invoke(paid);
            },
            "icon_guild_enter");
    }

    /// <summary>
    /// Builds a provisional guild from the response, so that there is one to show before the
    /// server's full answer: the founder is its single member, as Lead, at level 1. GetGuild at the
    /// end lets Receive replace it. Founding does not set showWelcomePopup.
    /// </summary>
    public void SetGuildData(CreateGuildResponse response)
    {
        var user = ServiceLocator.GetService<IUserManager>().User;
        SetGuild(new()
        {
            Id = response.GuildId, Name = response.GuildName, LanguageCode = response.LanguageCode, Created = response.Created,
            MaxMembers = (int)ServiceLocator.GetService<IGameConstants>().GetNumber("guild_initial_max_members"), CurrentLevel = 1,
            UnlockedStickers = ["start_pack"], UnlockedEmblems = ["start_emblem_pack"],
            GuildMembers =
            [
                new()
                {
                    Id = response.MemberId, GuildId = response.GuildId, UserId = user.Id, Username = user.Username,
                    Role = GuildMemberRole.Lead, Level = 1, Created = response.Created,
                },
            ],
        });
        Bus.Publish(new GuildCreatedMessage(this, currentGuild!));
        // It has an emblem too, and players may apply.
        service.GetGuild();
    }

    public void SetDescriptionAndLanguage(string description, string languageCode) =>
        service.SetDescriptionAndLanguage(description, languageCode);

    /// <summary>
    /// The name is read before the guild is cleared, since the popup needs it. The guild is gone
    /// before the message goes out, so listeners find Guild null, and GuildBaseWindow closes on it.
    /// The features are then stopped in one pass and started in a second, so none begins while
    /// another still runs from before.
    /// </summary>
    public void OnUserLeftGuild()
    {
        var name = currentGuild?.Name ?? "";
        (currentGuild, guildless) = (null, true);
        Bus.Show(new ShowTextMessage(
            this, Loca.Get("guild_popup_user_left_guild_text", "clubname", Markup.Escape(name)), Loca.Get("guild_popup_user_left_guild_title"),
            "icon_attention"));
        Bus.Publish(new GuildLeftMessage(this));
        foreach (var feature in Features) feature.DeInitialize();
        foreach (var feature in Features) feature.Initialize(templates);
    }

    /// <summary>
    /// Finds the highest level whose threshold is reached. With 0, 100 and 300 needed for levels 1
    /// to 3, 150 xp leave levels 1 and 2 and give 2; exactly 300 give 3. Null if no threshold is
    /// reached.
    /// </summary>
    public VOGuildLevelTemplate? GetLevelTemplateByXp(long xp) =>
        templates.LevelTemplates.Where(level => level.NeededXp <= xp).MaxBy(static level => level.Level);

    public VOGuildLevelTemplate? GetLevelTemplateByLevel(int level) => templates.LevelTemplates.Find(template => template.Level == level);

    /// <summary>
    /// Changes the held guild and sends nothing to the server; without a guild it does nothing.
    /// </summary>
    public void SetSearching(bool searching) => currentGuild?.Searching = searching;

    /// <summary>
    /// A reward may be the product itself or a part of it: for "lamp", both "lamp" and "lamp_part"
    /// count. Contests without variants are passed over.
    /// </summary>
    public bool IsContestReward(string productId) => templates.ContestTemplates.SelectMany(static contest => contest.VariantInfos ?? [])
        .Any(variant => variant.Reward == productId || variant.Reward == $"{productId}_part");

    bool IProductSource.Offers(IProductTemplate product) => IsContestReward($"{product.Id}");

    /// <summary>
    /// The handlers are attached before the features begin, so an answer to something a feature
    /// asks for at its start is not missed.
    /// </summary>
    protected override void InitializeSelf()
    {
        notifications.AddNotificationHandler(EN_NOTIFICATION_TYPE_GUILD_LEVEL_UP, HandleGuildLevelUp);
        AddSubscribtionForCleanup(Bus.Subscribe<UserDataReceivedMessage>(_ => service.GetGuild()));
        AddSubscribtionForCleanup(Bus.Subscribe<ParkBackendSimulationMessage>(message => Hear(message.Simulation.GuildNews)));
        (showWelcomePopup, guildless) = (false, false);
        service.getGuild.OnComplete += Receive;
        service.setDescriptionAndLanguage.OnComplete += OnDescriptionAnswered;
        foreach (var feature in Features) feature.Initialize(templates);
        IsInitializedSelf = true;
    }

    /// <summary>
    /// The two OnComplete handlers must be taken off here, or the next InitializeSelf would attach
    /// them again and an answer would be handled twice.
    /// </summary>
    protected override void DeInitializeSelf()
    {
        service.getGuild.OnComplete -= Receive;
        service.setDescriptionAndLanguage.OnComplete -= OnDescriptionAnswered;
        foreach (var feature in Features) feature.DeInitialize();
        // The next one who logs in has never been in it.
        SetGuild(null);
    }

    /// <summary>
    /// The order matters. A lost guild is dealt with first, while the old name is still held. The
    /// new one is stored before event, invites and welcome are handled, and GuildReceivedMessage
    /// comes last, so its listeners see the finished state.
    /// </summary>
    private void Receive(VOGuild? guild)
    {
        if (guild is null && currentGuild is not null) OnUserLeftGuild();
        SetGuild(guild);
        guildless = guild is null;
        Feature<IGuildEventManager>().SetActiveGuildEvent(guild?.ActiveEvent, forceEventUpdate: false);
        if (guild is null) GetInviteManager().GetAllInvitesForApplicant();
        if (showWelcomePopup && guild is not null) Welcome(guild);
        showWelcomePopup = false;
        Bus.Publish(new GuildReceivedMessage(this));
    }

    /// <summary>Without news, the player is in no guild.</summary>
    private void Hear(GetGuildNewsResponse? news)
    {
        if (news is null)
        {
            // Without this check the farewell popup would come with each simulation answer that
            // has no news.
            if (currentGuild is not null) OnUserLeftGuild();
        }
        else if (currentGuild is not null)
        {
            foreach (var feature in Features) feature.OnGuildNewsReceived(news);
        }
        else
        {
            // Before the first answer guildless is false, so somebody who has long been a member
            // is not welcomed at login. After an answer of null it is true, and the guild that
            // GetGuild then brings is greeted.
            showWelcomePopup = guildless;
            service.GetGuild();
        }
    }

    /// <summary>The new level opens offers and wares at once.</summary>
    private NotificationConfig? HandleGuildLevelUp(VOBackendNotification news)
    {
        // Without Params the text is empty and does not parse; then there is neither popup nor
        // refresh. A level of "7" gives 7.
        if (!int.TryParse($"{news.Params?["level"]}", out var level)) return null;
        service.GetGuild();
        return new(
            typeof(GuildLevelUpNotification), [new(Loca.Get("alert_button_great"), null)],
            new GuildLevelUpNotificationData { Id = news.Id, Level = level });
    }

    private void SetGuild(VOGuild? guild)
    {
        currentGuild = guild;
        GetMemberManager().SetGuild(guild);
    }

    private void Welcome(IGuild guild) => Bus.Show(new ShowTextMessage(
        this, Loca.Get("popup_guild_welcome_text", "guild", Markup.Escape(guild.Name)), Loca.Get("popup_guild_welcome_title"), "icon_guild_enter",
        [new(Loca.Get("alert_button_great"), _ => ShowOverviewWindow())]));

    private void OnDescriptionAnswered(string answer)
    {
        if (answer == GuildAnswer.Success) service.GetGuild();
        else
        {
            Bus.Show(new ShowGuildAnswerMessage(this, "guild_description", answer));
            // What is stored is as it was, and shown again.
            Bus.Publish(new GuildReceivedMessage(this));
        }
    }

    private void Open<TWindow>(bool animate) where TWindow : BaseWindow =>
        Bus.Publish(new Navigate(this, typeof(TWindow)) { ShowAdvisor = false, Animate = animate });

    /// <summary>
    /// Takes the first feature that implements the interface and throws if there is none, so a new
    /// sub manager has to be entered in Features.
    /// </summary>
    private T Feature<T>() where T : IGuildSubManager => Features.OfType<T>().First();
}
