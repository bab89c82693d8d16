using System.Globalization;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Device;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Device;
using Halvorn.Fennic.App.Portal;
using Halvorn.Fennic.App.Safekeeping;
using Halvorn.Fennic.App.Start;
using Halvorn.Fennic.App.Support;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Rules.Login;
using Halvorn.Fennic.Rules.Safekeeping;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.App.Login;

/// <inheritdoc cref="ILoginManager"/>
public sealed partial class LoginManager : ILoginManager, IConfigurable
{
    public const string PLAYER_PREFS_PLAYED_BEFORE = "playedBefore";

    private readonly IMessageBus bus;
    private readonly UserService service;
    private readonly ILocalization texts;
    private readonly ClientLoginData client;
    private readonly LoginHistory history = new();
    private LoginData? loginData;
    private IReadOnlyDictionary<string, string>? preloadedLoca;
    private string versionSalt = GameVersion.DefaultSalt;

    public LoginManager(IMessageBus bus, UserService service, ILocalization texts)
    {
        (this.bus, this.service, this.texts) = (bus, service, texts);
        client = CreateBaseClientLoginData();
        service.validateVersion.OnComplete += response =>
        {
            preloadedLoca = response.PreLoginLoca;
            bus.Publish(new GameVersionValidatedMessage(this, response));
        };
        service.loginAction.OnComplete += OnLogin;
        service.validateLogin.OnComplete += OnLogin;
        service.loginPortal.OnComplete += OnLogin;
        service.loginActionSteam.OnComplete += OnLogin;
        service.loginActionEpic.OnComplete += OnLogin;
        service.loginDevAction.OnComplete += OnDeveloperLogin;
        service.getUser.OnComplete += OnUser;
        service.connectPortal.OnComplete += OnPortalConnected;
        service.validatePortalLogin.OnComplete += OnPortalValidated;
    }

    public string DeviceUUID => EncodingUtils.GetUniqueDeviceIdentifier();
    public bool SaveLoginHistoryOnUser { get; set; }

    private static Preferences Preferences => World.Current.System<Preferences>();

    public void ValidateVersion(string gameVersion)
    {
        var platform = World.Current.System<Machine>().Platform;
        service.ValidateVersion(
            GameVersion.Digest(gameVersion, platform, versionSalt), "", platform, texts.GetUserLanguage());
    }

    public void Login(LoginData? login, bool manually)
    {
        ChooseLogin(login);
        newPortalLogin = null;
        if (!loginData!.IsVendorLogin) service.ValidateLogin(loginData.Name, loginData.Password, client);
        else if (PortalLoginData.LoadFromPlayerPrefs() is var (name, password)) LoginWithPortalData(name, password);
        else
        {
            if (PortalLoginData.IsDamaged()) ForgetDamagedPortalLogin();
            service.LoginAction(loginData.Identifier ?? DeviceUUID, client);
        }
    }

    public void LoginDev(string loginType, string login)
    {
        ChooseLogin(LoginData.DEFAULT_LOGIN);
        service.LoginDevAction(loginType, login, client);
    }

    public void ReLogin()
    {
        if (loginData is not null) Login(loginData, false);
    }

    public void LoginSteam(string ticket, string steamName)
    {
        ChooseLogin(null);
        service.LoginActionSteam(ticket, client, steamName, loginData!.Identifier ?? DeviceUUID);
    }

    public void LoginEpic(string authToken, string refreshToken, string epicName)
    {
        ChooseLogin(null);
        service.LoginActionEpic(authToken, refreshToken, client, epicName, loginData!.Identifier ?? DeviceUUID);
    }

    /// <summary>Logs in and asks for a new game in place of the one that this device has.</summary>
    public void ResetGame()
    {
        client.Logintype = ClientLoginData.LoginType.forcenew;
        Login(null, false);
    }

    public ClientLoginData CreateBaseClientLoginData() => new() { Language = texts.GetUserLanguage() };

    public string? GetPreloadedLoca(string key) => preloadedLoca?.GetValueOrDefault(key);

    public IReadOnlyDictionary<string, LoginHistoryEntry> GetLoginHistory() => history.Entries;

    void IConfigurable.Configure(IConfig config) => versionSalt = config.GetValue("account/versionsalt") ?? versionSalt;

    /// <summary>Who has logged in first stays so for the whole run.</summary>
    private void ChooseLogin(LoginData? login)
    {
        client.Language = texts.GetUserLanguage();
        if (loginData is not null) return;
        loginData = login ?? LoginData.DEFAULT_LOGIN;
        if (login is null && !Preferences.Has(PLAYER_PREFS_PLAYED_BEFORE)) client.Logintype = ClientLoginData.LoginType.freshinstall;
    }

    private void OnLogin(ValidateLoginResponse response)
    {
        if (response.ServerTime is { } time) DateUtils.ClientServerTimeDiff = World.Current.Clock.UtcNow - time;
        preloadedLoca = response.PreLoginLoca;
        if (response.Setback != Setback.None) bus.Show(SetbackNotice.For(this, response.Setback));
        var code = CodeOf(response);
        if (code == LoginResult.SUCCESS) Succeed();
        else if (code == LoginResult.SUCCESS_AFTER_REINSTALL) AskWhichGame();
        else Refuse(code, response.Auth.Split('/').ElementAtOrDefault(1), response.SupportId);
    }

    private void OnDeveloperLogin(ValidateLoginDevResponse response)
    {
        if (CodeOf(response) is LoginResult.SUCCESS or LoginResult.SUCCESS_AFTER_REINSTALL)
        {
            EncodingUtils.OverrideIdentifier = response.DeviceId is { Length: > 0 } device
                ? device
                : throw new InvalidDataException("logindevAction: device_id is null or empty");
            OnLogin(response);
        }
        else
        {
            ShowEarly(
                "Not found", "Could not find any user that matched your criteria. You can try again by closing this popup.", null,
                static _ => Bootstrap.ShowDeveloperLogin());
        }
    }

    /// <summary>A reason may stand behind it.</summary>
    private static int CodeOf(ValidateLoginResponse response) => int.Parse(response.Auth.Split('/')[0], CultureInfo.InvariantCulture);

    private void Succeed()
    {
        client.Logintype = ClientLoginData.LoginType.standard;
        Preferences.Set(PLAYER_PREFS_PLAYED_BEFORE, "True");
        Preferences.Save();
        bus.Publish(new UserLoggedInMessage(this, loginData!));
        StorePortalLogin();
    }

    /// <summary>The game has been installed anew, and its player has played before.</summary>
    private void AskWhichGame() => Ask(
        "popup_user_found_on_login",
        new(EarlyText("btn_continue_game"), _ => Succeed()), new(EarlyText("btn_start_new_game"), _ => AskToGiveUp()));

    /// <summary>No way leads back to the old game. The answers have changed sides, so that a double click gives nothing up.</summary>
    private void AskToGiveUp() => Ask(
        "popup_give_up_zoo",
        new(EarlyText("btn_give_up_zoo"), _ => ResetGame(), NotificationButtonType.Negative),
        new(EarlyText("btn_keep_zoo"), _ => Succeed()));

    /// <summary>Loading waits for the answer, so the popup can't be closed without one.</summary>
    private void Ask(string key, params NotificationButton[] answers) =>
        bus.Show(new ShowPopupMessage(this, typeof(StandardNotification), answers, new StandardNotificationData(true)
        {
            Title = EarlyText($"{key}_title"), Content = EarlyText($"{key}_content"), Icon = "icon_attention",
            AdditionalFlags = PopupFlag.LoadingScreen, MayUseCloseButton = false,
        }));

    private void Refuse(int code, string? reason, string? supportId)
    {
        newPortalLogin = null;
        var text = EarlyText(code switch
        {
            LoginResult.FAILURE or LoginResult.FAILURE_INVALID_VERSION => "login_result_failure",
            LoginResult.FAILURE_IDENTITY_NOT_FOUND => "login_result_failure_identity_not_found",
            LoginResult.FAILURE_IDENTITY_AMBIGUOUS => "login_result_failure_identity_ambigious",
            LoginResult.FAILURE_CREDENTIAL_INVALID => "login_result_failure_credential_invalid",
            _ => "login_result_no_playable_role",
        });
        if (reason is not null) text += $" {EarlyText($"login_failed_ban_reason_{reason}")}";
        text += $"\n{EarlyText("window_settings_support_id").Replace("$supportId", supportId)}";
        ShowEarly(EarlyText("general_error"), text, "icon_attention", null,
            new NotificationButton(EarlyText("btn_open_support"), static _ => SupportUtils.GoToSupport(null, 0, "")));
    }

    private void OnUser(GetUserResponse user)
    {
        if (!SaveLoginHistoryOnUser) return;
        history.Add(DeviceUUID, new(user.SupportId, user.Username, World.Current.Clock.Source.GetLocalNow().DateTime));
    }

    private string EarlyText(string key) => GetPreloadedLoca(key) ?? Loca.Get(key);

    /// <summary>The loading screen is still up.</summary>
    private void ShowEarly(
        string title, string text, string? icon, NotificationDelegate? onClose, params NotificationButton[] buttons) =>
        bus.Show(new ShowPopupMessage(this, typeof(StandardNotification), buttons, new StandardNotificationData(true)
        {
            Title = title, Content = text, Icon = icon, OnClose = onClose, AdditionalFlags = PopupFlag.LoadingScreen,
        }));
}
