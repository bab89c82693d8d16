using Halvorn.Core.Service;
using Halvorn.Engine.Logging;
using Halvorn.Fennic.App.Errors;
using Halvorn.Fennic.App.Portal;
using Halvorn.Fennic.App.Safekeeping;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.App.Login;

/// <content>The web portal checks name and password; the game server then connects the account, or lets its player in.</content>
public sealed partial class LoginManager
{
    private const int Connected = 1;

    /// <summary>Stored once the game server has accepted it.</summary>
    private PortalLoginData? newPortalLogin;

    public void RegisterPortalAccount(string username, string password, string email) =>
        EnterPortal(username, password, service.ConnectPortal, OnConnectError).Register(username, password, email);

    public void LoginWithPortalData(string username, string password) =>
        EnterPortal(username, password, portal => service.LoginPortal(portal, client), OnLoginError).Login(username, password);

    public void ConnectPortalAccount(string username, string password) =>
        EnterPortal(username, password, service.ConnectPortal, OnConnectError).Login(username, password);

    public void ValidatePortalLogin(string username, string password) =>
        EnterPortal(username, password, service.ValidatePortalLogin, OnConnectError).Login(username, password);

    private PortalConnectionHandler EnterPortal(
        string username, string password, Action<PortalLoginResponse> proceed, Action<PortalErrorCode, IPortalErrorMessages?> refused)
    {
        newPortalLogin = new(username, password);
        return new(Portal.PortalConnectionData.GetDefault())
        {
            OnLoginComplete = proceed,
            OnError = (code, messages) =>
            {
                newPortalLogin = null;
                refused(code, messages);
            },
        };
    }

    private void StorePortalLogin()
    {
        if (newPortalLogin is not null && newPortalLogin != PortalLoginData.LoadFromPlayerPrefs()) newPortalLogin.SaveToPlayerPrefs();
        newPortalLogin = null;
    }

    /// <summary>The zoo of this device may be another than that of the account, so the player hears how he gets back to his own.</summary>
    private void ForgetDamagedPortalLogin()
    {
        PortalLoginData.Remove();
        bus.Show(SetbackNotice.ForLostLogin(this));
    }

    private void OnPortalConnected(PortalAccountConnectedResponse response)
    {
        if (response.Result == Connected)
        {
            StorePortalLogin();
            Tell(Loca.Get("popup_portal_connection_successful_content"), "popup_portal_connection_successful_title", "icon_bestaetigen");
        }
        else if (response.Result == LoginResult.LINK_PORTAL_ACCOUNT_FAILED) OfferOtherPlayer(response, "char_advisorcontemplative_medium");
        else RefuseCredentials();
        bus.Publish(new PortalConnectionSuccessMessage(this));
    }

    private void OnPortalValidated(PortalAccountConnectedResponse response)
    {
        if (response.Result == Connected) OfferOtherPlayer(response, "icon_attention");
        else RefuseCredentials();
        bus.Publish(new PortalConnectionSuccessMessage(this));
    }

    /// <summary>The portal account belongs to somebody else's game, which the player can go to instead.</summary>
    private void OfferOtherPlayer(PortalAccountConnectedResponse response, string icon)
    {
        var text = Loca.Get("portal_account_already_linked_text", "name", response.UserName, "level", $"{response.UserLevel}");
        if (!PortalLoginData.Exists()) text += $"\n{Loca.Get("portal_account_no_way_back_text")}";
        bus.Show(new ShowTextMessageYesNo(
            this, text, Loca.Get("portal_account_already_linked_title"), icon,
            _ =>
            {
                StorePortalLogin();
                bus.Publish(new TerminateGameMessage(this, TerminateError.ForceRestart, false));
            },
            closeDelegate: _ => newPortalLogin = null));
    }

    private void RefuseCredentials()
    {
        newPortalLogin = null;
        Tell(Loca.Get("popup_portal_connection_logininvalidcredentials_content"), "popup_portal_connection_error_title");
    }

    private void OnConnectError(PortalErrorCode code, IPortalErrorMessages? messages)
    {
        Log.Warning($"portal connection error: {code}");
        if (code == PortalErrorCode.LoginBlockedAccount) bus.Publish(new TerminateGameMessage(this, TerminateError.AccountBanned, true));
        else if (messages is PortalErrorMessages) bus.Publish(new PortalConnectionErrorMessage(this, messages));
        else
        {
            var key = $"popup_portal_connection_{code}_content".ToLowerInvariant();
            // Some are the game's own mistakes, and players are told no more than that it didn't work.
            var text = messages is PlainPortalErrorMessages { Value: not "" and var reason }
                ? reason
                : Loca.Get(Loca.Exists(key) ? key : "popup_portal_connection_error_content", "code", $"{code}");
            var support = Loca.Get("window_settings_support_id", "supportId", ServiceLocator.GetService<IUserManager>().User.SupportId);
            bus.Publish(new CloseCurrentPopupMessage(this));
            Tell($"{text}\n{support}", "popup_portal_connection_error_title");
        }
    }

    /// <summary>An account that the portal doesn't let in any more is forgotten, so that the player comes in by device.</summary>
    private void OnLoginError(PortalErrorCode code, IPortalErrorMessages? messages)
    {
        var reason = TerminateError.CriticalCommunicationFault;
        if (code is PortalErrorCode.LoginInvalidCredentials or PortalErrorCode.LoginBlockedAccount or PortalErrorCode.LoginAccountBlocked)
        {
            PortalLoginData.Remove();
            reason = TerminateError.ForceRestart;
        }
        bus.Publish(new TerminateGameMessage(this, reason, true));
    }

    private void Tell(string text, string title, string icon = "icon_attention") =>
        bus.Show(new ShowTextMessage(this, text, Loca.Get(title), icon));
}
