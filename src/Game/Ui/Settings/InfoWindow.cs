/*
 * Shows the player's support details and portal account, and leads on to the support, the legal
 * pages, the newsletter and the photo mode. registerServices fetches the user manager, which Init
 * needs to fill in the texts. Init also listens for a successful portal login, so ShowPortal runs
 * once there and again after each such message. The buttons keep no state here: they send
 * messages, open the browser or write to the clipboard.
 */
using System.Globalization;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Device;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Constants;
using Halvorn.Fennic.App.Portal;
using Halvorn.Fennic.App.Support;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Features.Photos;
using Halvorn.Fennic.Integrations.Newsletter;
using Halvorn.Fennic.Progress.Levels;
using Halvorn.Fennic.Progress.Unlocking;
using Halvorn.Fennic.Rules.Unlocking;
using Halvorn.Fennic.Rules.Users;
using Halvorn.Fennic.Ui.Kit.FadingTexts;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Ui.Settings;

/// <summary>What the support asks for, the way there, the account of the web portal, and what has to be said by law.</summary>
public sealed class InfoWindow : BaseWindow
{
    private IUserManager users = null!;

    public Text UserId = null!, Login = null!, GameVersion = null!, PaymentId = null!, PortalName = null!;
    public SceneObject Portal = null!, RegisterPortalButton = null!, ButtonScreenshot = null!;

    /// <summary>
    /// Read through the manager at each use, so that a user who is replaced later is picked up. Not
    /// usable before registerServices has run.
    /// </summary>
    private IUser User => users.User;
    private static string PortalAddress => PortalConnectionData.GetDefault().BaseEndpoint;

    [Operation]
    public void CreatePortalAccountClicked() => OpenPortalLogin(register: true);

    [Operation]
    public void LoginPortalClicked() => OpenPortalLogin(register: false);

    [Operation]
    public void ShareSupportIdClicked()
    {
        Clipboard.Text = Loca.Get("share_support_id_message", "link", $"{PortalAddress}/apps/fennic", "supportId", User.SupportId);
        Bus.Publish(new ShowFadingTextMessage(this, Loca.Get("copied_to_clipboard"), 1.5f, 0.5f, FadingTextSortLayer.Overlay));
    }

    /// <summary>
    /// Without a level the support is told 0.
    /// </summary>
    [Operation]
    public void OnSupportClicked() =>
        SupportUtils.GoToSupport(User.SupportId, Services.GetService<IUserLevelProvider>().Level?.Level ?? 0, User.Username);

    [Operation]
    public void OnAGBClicked() => OpenPage("terms");

    [Operation]
    public void OnDataProtectionClicked() => OpenPage("mprivacy");

    [Operation]
    public void OnImprintClicked() => OpenPage("imprint");

    [Operation]
    public void OnNewsletterClicked() => Bus.Publish(new Navigate(this, typeof(NewsletterWindow)));

    [Operation]
    public void OnScreenshotClicked() => Bus.Publish(new PhotoModeMessage(this));

    protected override void registerServices()
    {
        base.registerServices();
        users = Services.GetService<IUserManager>();
    }

    protected override void Init()
    {
        base.Init();
        Login.Content = Loca.Get("window_settings_support_name", "username", Loca.Get("$username"));
        UserId.Content = Loca.Get("window_settings_support_id", "supportId", User.SupportId);
        // The invariant culture keeps the number free of the format of the player's language.
        PaymentId.Content = Loca.Get("window_settings_payment_id", "paymentId", User.PaymentId.ToString(CultureInfo.InvariantCulture));
        // An ID of 0 counts as none, and its line is hidden.
        PaymentId.Object.ActiveSelf = User.PaymentId != 0;
        GameVersion.Content = Loca.Get("window_settings_support_version", "version", Product.Version);
        ButtonScreenshot.ActiveSelf = Services.GetService<IUnlockManager>().IsFeatureUnlocked(UnlockableFeature.PhotoShare);
        ListenTo<PortalConnectionSuccessMessage>(_ => ShowPortal());
        ShowPortal();
    }

    /// <summary>
    /// Reads the stored login afresh, which is why it can simply run again after a login. Without a
    /// stored account the register button appears, and a text saying so takes the place of the
    /// name.
    /// </summary>
    private void ShowPortal()
    {
        var account = PortalLoginData.LoadFromPlayerPrefs();
        // The pattern covers both roles: testers and admins see the portal even while the constant
        // is 0.
        Portal.ActiveSelf = Const.Get("portal_enabled") > 0 || User.Role is UserRole.Tester or UserRole.Admin;
        RegisterPortalButton.ActiveSelf = account is null;
        PortalName.Content = account is null
            ? Loca.Get("game_info_window_portal_not_logged_in")
            : Loca.Get("game_info_window_portal_logged_in", "userName", account.Name);
    }

    private void OpenPortalLogin(bool register) => Bus.Show(new ShowPopupMessage(
        this, typeof(PortalLoginNotification), null, new PortalLoginNotificationData { RegisterNewAccount = register }));

    /// <summary>
    /// The page is the last part of the path, such as "terms", below the same base address that the
    /// shared support message uses.
    /// </summary>
    private void OpenPage(string page) => World.System<Browser>().Open($"{PortalAddress}/{page}");
}
