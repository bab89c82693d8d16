/*
 * Holds the player's record and turns the server's answers about the account into messages on the
 * bus. A login makes the subscription from InitializeSelf ask for the record; OnUser stores it and
 * then publishes it. The public methods only send requests, and their results come back later
 * through the handlers that the constructor attaches or, for a new name, through the command's own
 * message.
 */
using Halvorn.Core.Application;
using Halvorn.Core.Messages;
using Halvorn.Engine.Device;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Cache;
using Halvorn.Fennic.App.Device;
using Halvorn.Fennic.App.Errors;
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Login;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Integrations.Consent;
using Halvorn.Fennic.Ui.Kit.FadingTexts;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Settings;

namespace Halvorn.Fennic.App.Users;

/// <inheritdoc cref="IUserManager"/>
public sealed class UserManager : InitializableService, IUserManager
{
    public const string ReportUserMsg = "user_message", ReportGuildShout = "guild_notification";

    /// <summary>What belongs to the device, whoever plays on it.</summary>
    private static readonly string[] DevicePreferences =
    [
        EncodingUtils.UDID_KEY, LoginManager.PLAYER_PREFS_PLAYED_BEFORE, Localization.PLAYER_PREFS_LANGUAGE,
        GenericCache.VersionPlayerprefsKey, GenericCache.GameVersionKey, LocalErrorCache.Key, SDKConsentService.KeyAge,
        AndroidPlatformBridge.KeyConsent, LoginHistory.LOGIN_HISTORY_PREF_KEY, .. SettingsManager.DeviceKeys,
    ];

    private readonly UserService service;
    private readonly ILoginManager login;

    public UserManager(IMessageBus messageBus, UserService service, ILoginManager login) : base(messageBus)
    {
        (this.service, this.login) = (service, login);
        service.getUser.OnComplete += OnUser;
        service.deleteUser.OnComplete += OnUserDeleted;
        service.getAllUsers.OnComplete += users => Bus.Publish(new AllUsersReceivedMessage(this, users));
        service.reportContent.OnComplete += OnContentReported;
    }

    public override int PriorityNum => 1;
    public IUser User { get; private set; } = new GetUserResponse();

    public void DeleteUser() => service.DeleteUser(login.DeviceUUID);

    public void GetAllUsers() => service.GetAllUsers();

    public void ChangeUserName(string newName) => new SetLoginPasswordCommand(newName.Trim(), User).Execute();

    public void ReportContent(string type, MongoId id) => service.ReportContent(type, id);

    protected override void InitializeSelf()
    {
        // An empty record takes the place of the former one until the server has answered, so User
        // is not null but holds defaults.
        User = new GetUserResponse();
        AddSubscribtionForCleanup(Bus.Subscribe<UserLoggedInMessage>(_ => service.GetUser()));
        IsInitializedSelf = true;
    }

    protected override void DeInitializeSelf() { }

    private void OnUser(GetUserResponse user)
    {
        // Stored first, so whoever handles the message below reads the new record from User too.
        User = user;
        // Level 1 with 0 XP counts as a new game; 1 XP is enough to keep the preferences. This
        // runs before the message, so that features reading the record find the preferences
        // cleared already.
        if (user is { CurrentLevel: 1, CurrentXp: 0 }) ForgetFormerPlayer();
        Bus.Publish(new UserDataReceivedMessage(this, user));
    }

    /// <summary>Somebody begins a new game, and what the one before has left doesn't concern them.</summary>
    private static void ForgetFormerPlayer()
    {
        var preferences = World.Current.System<Preferences>();
        preferences.DeleteAll(DevicePreferences);
        preferences.Save();
    }

    private void OnUserDeleted(bool deleted)
    {
        // Success ends the running game with a forced restart; a refusal only shows an error, and
        // the game goes on.
        if (deleted) Bus.Publish(new TerminateGameMessage(this, TerminateError.ForceRestart, true));
        else Bus.Show(new ShowErrorMessage(this, Loca.Get("delete_user_failed")));
    }

    private void OnContentReported(ReportContentResponse response)
    {
        if (response is { Success: true, Link: not "" }) World.Current.System<Browser>().Open(response.Link);
        else Bus.Publish(new ShowFadingTextMessage(this, Loca.Get("content_reported"), 1.5f, 0.5f, FadingTextSortLayer.Overlay));
        // Published after either branch; it tells that an answer has come, not what it said.
        Bus.Publish(new ReportContentMessage(this));
    }
}
