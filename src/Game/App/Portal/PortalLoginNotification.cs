using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Device;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Login;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.App.Portal;

/// <summary>The popup in which the player logs in to the web portal, or opens an account there.</summary>
public sealed class PortalLoginNotification : AbstractNotification<PortalLoginNotificationData>
{
    private ILoginManager login = null!;

    public Text LoginHint = null!, PassHint = null!, MailHint = null!;
    public TextField LoginInput = null!, PassInput = null!, MailInput = null!;
    public SceneObject MailInputRoot = null!;
    public Button PasswordResetButton = null!, LoginButton = null!;

    private (string Name, string Password, string Mail) Entries =>
        (LoginInput.Value.Trim(), PassInput.Value.Trim(), MailInput.Value.Trim());
    private bool Complete => Entries is { Name: not "", Password: not "" } entries && (entries.Mail != "" || !Data.RegisterNewAccount);

    [Operation]
    public void OnCredentialsChanged() => LoginButton.Interactable = Complete;

    [Operation]
    public void LoginClicked()
    {
        if (!LoginButton.Interactable) return;
        var (name, password, mail) = Entries;
        if (PortalLoginData.LoadFromPlayerPrefs() is { } stored)
        {
            if (stored == new PortalLoginData(name, password))
            {
                ShowPopup(
                    Loca.Get("popup_portal_already_logged_in_text"), Loca.Get("popup_portal_already_logged_in_title"), "char_advisor_medium");
                Close();
                return;
            }
            login.ValidatePortalLogin(name, password);
        }
        else if (Data.RegisterNewAccount) login.RegisterPortalAccount(name, password, mail);
        else login.ConnectPortalAccount(name, password);
        Enable(false);
    }

    [Operation]
    public void PasswordResetClicked()
    {
        World.System<Browser>().Open($"{PortalConnectionData.GetDefault().BaseEndpoint}/passwordresend");
        Close();
    }

    protected override void registerServices()
    {
        base.registerServices();
        login = Services.GetService<ILoginManager>();
    }

    protected override void ProcessData(PortalLoginNotificationData data)
    {
        (MailInputRoot.ActiveSelf, PasswordResetButton.Object.ActiveSelf) = (data.RegisterNewAccount, !data.RegisterNewAccount);
        var kind = data.RegisterNewAccount ? "create" : "login";
        (Frame.Title, Content!.Content) = (Loca.Get($"popup_{kind}_account_title"), Loca.Get($"popup_{kind}_account_content"));
        PassInput.Set("");
        Enable(true);
        Explain(new(null, null, null));
    }

    protected override void Init()
    {
        base.Init();
        ListenTo<PortalConnectionErrorMessage>(OnRefused);
        ListenTo<PortalConnectionSuccessMessage>(_ => Close());
    }

    private static void Explain(Text hint, TextField input, string key, string? reason)
    {
        hint.Content = string.IsNullOrEmpty(reason) ? Loca.Get(key) : StringUtils.RemoveTags(reason);
        hint.Colour = (input.Wrong = !string.IsNullOrEmpty(reason)) ? Theme.Colours.Red : null;
    }

    private void OnRefused(PortalConnectionErrorMessage message)
    {
        if (message.Data is null) Close();
        if (message.Data is PortalErrorMessages messages) Explain(messages);
        Enable(true);
    }

    private void Explain(PortalErrorMessages reasons)
    {
        Explain(LoginHint, LoginInput, "input_marvet_account_login", reasons.Name);
        Explain(PassHint, PassInput, "input_marvet_account_pass", reasons.Pass);
        Explain(MailHint, MailInput, "input_marvet_account_mail", reasons.Email);
    }

    /// <summary>Off while an answer is on its way.</summary>
    private void Enable(bool enabled)
    {
        LoginInput.Interactable = PassInput.Interactable = MailInput.Interactable = enabled;
        LoginButton.Interactable = enabled && Complete;
    }
}
