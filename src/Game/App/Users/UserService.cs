/*
 * Names the server's account methods and sends requests to them. The constructor ties each call
 * object to one server method, and the methods below pass it the arguments in a fixed order.
 * Requests made with Send report through the call's OnComplete, to which UserManager subscribes
 * for four of them; those made with Call take their callbacks along.
 */
using Halvorn.Core.Service;
using Halvorn.Core.WebServices;
using Halvorn.Fennic.App.Calls;
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Login;
using Halvorn.Fennic.App.Portal;
using Halvorn.Fennic.Progress.Statistics;
using Halvorn.Fennic.Progress.SystemLog;
using Halvorn.Fennic.Rules.Users;
using Newtonsoft.Json.Linq;

namespace Halvorn.Fennic.App.Users;

/// <summary>The server's service "user": all that concerns the player's account.</summary>
public sealed class UserService : BaseService, IConfigurable
{
    /// <summary>
    /// Set by Configure and sent by DeleteOwnAccount, so the configuration has to come first.
    /// </summary>
    private string deleteSecret = "";

    public UserService(IRemoteServices remoting) : base(remoting, "user")
    {
        // The strings are the server's names and must match it, while the properties may differ:
        // validateVersion calls "validateVersionLocalized", connectPortal "linkPortalAccount" and
        // loginPortal "portalLogin".
        deleteUser = new(this, "deleteUser");
        loginAction = new(this, "loginAction");
        loginDevAction = new(this, "logindevAction");
        loginActionSteam = new(this, "loginActionSteam");
        loginActionEpic = new(this, "loginActionEpic");
        getUser = new(this, "getUser");
        validateLogin = new(this, "validateLogin");
        validateVersion = new(this, "validateVersionLocalized");
        getAllUsers = new(this, "getAllUsers");
        connectPortal = new(this, "linkPortalAccount");
        validatePortalLogin = new(this, "validatePortalLogin");
        loginPortal = new(this, "portalLogin");
        getSystemlog = new(this, "getSystemlog");
        getRanking = new(this, "getRankingStatistics") { Unasked = true };
        reportContent = new(this, "reportContent");
        deleteOwnAccount = new(this, "deleteOwnAccount");
        adjustData = new(this, "adjustData") { Unasked = true };
    }

    /// <summary>
    /// These are get-only, so a handler attached to OnComplete stays with the same call object for
    /// the life of the service.
    /// </summary>
    public MvtJsonCall<bool> deleteUser { get; }
    public MvtJsonCall<ValidateLoginResponse> loginAction { get; }
    public MvtJsonCall<ValidateLoginDevResponse> loginDevAction { get; }
    public MvtJsonCall<ValidateLoginResponse> loginActionSteam { get; }
    public MvtJsonCall<ValidateLoginResponse> loginActionEpic { get; }
    public MvtJsonCall<GetUserResponse> getUser { get; }
    public MvtJsonCall<ValidateLoginResponse> validateLogin { get; }
    public MvtJsonCall<ValidateVersionResponse> validateVersion { get; }
    public MvtJsonCall<List<VOUserData>> getAllUsers { get; }
    public MvtJsonCall<PortalAccountConnectedResponse> connectPortal { get; }
    public MvtJsonCall<PortalAccountConnectedResponse> validatePortalLogin { get; }
    public MvtJsonCall<ValidateLoginResponse> loginPortal { get; }
    public MvtJsonCall<VOSystemlogResponse> getSystemlog { get; }
    public MvtJsonCall<List<GetRankingStatisticsResult>> getRanking { get; }
    public MvtJsonCall<ReportContentResponse> reportContent { get; }
    public MvtJsonCall<ZazUserAccountDeletionResponse> deleteOwnAccount { get; }
    public MvtJsonCall<JToken?> adjustData { get; }

    /// <summary>Ends the game of this device; the next login begins a new one.</summary>
    public void DeleteUser(string device) => deleteUser.Send(device);

    /// <summary>
    /// The device comes first here but last in the Steam and Epic logins; it is a plain string like
    /// the name before it there, so a swap would still compile.
    /// </summary>
    public void LoginAction(string device, ClientLoginData client) => loginAction.Send(device, client);

    /// <summary>
    /// Type and login travel as one object whose member names come from the parameters, so renaming
    /// a parameter renames what is sent.
    /// </summary>
    public void LoginDevAction(string type, string login, ClientLoginData client) => loginDevAction.Send(new { type, login }, client);

    public void LoginActionSteam(string ticket, ClientLoginData client, string steamName, string device) =>
        loginActionSteam.Send(ticket, client, steamName, device);

    public void LoginActionEpic(string authToken, string refreshToken, ClientLoginData client, string epicName, string device) =>
        loginActionEpic.Send(authToken, refreshToken, client, epicName, device);

    /// <summary>
    /// Takes no argument; UserManager calls it after each login and stores the answer, and the
    /// account deletion calls it once its farewell is read.
    /// </summary>
    public void GetUser() => getUser.Send();

    /// <summary>
    /// The name goes in twice, as first and third argument.
    /// </summary>
    public void ValidateLogin(string name, string password, ClientLoginData client) => validateLogin.Send(name, password, name, client);

    public void ValidateVersion(string digest, string build, string platform, string language) =>
        validateVersion.Send(digest, build, platform, language);

    public void GetAllUsers() => getAllUsers.Send();

    /// <summary>
    /// Only the access token and the secret are taken from the portal's answer.
    /// </summary>
    public void ConnectPortal(PortalLoginResponse portal) => connectPortal.Send(portal.AccessToken, portal.Secret);

    public void ValidatePortalLogin(PortalLoginResponse portal) => validatePortalLogin.Send(portal.AccessToken, portal.Secret);

    /// <summary>
    /// Sends the same two portal values and the client's data, but is answered like a login, with a
    /// ValidateLoginResponse.
    /// </summary>
    public void LoginPortal(PortalLoginResponse portal, ClientLoginData client) =>
        loginPortal.Send(portal.AccessToken, portal.Secret, client);

    /// <summary>The entries of the player's log from before a time in Unix seconds, newest first.</summary>
    public void GetSystemlog(long timestamp, int count, Action<VOSystemlogResponse> callback, Action<WebError> errorCallback) =>
        getSystemlog.Call(callback, errorCallback, timestamp, count);

    /// <summary>
    /// Both arguments are fixed at 0, and no error handler is passed, so the caller's callback
    /// serves for success alone.
    /// </summary>
    public void GetRankingStatistics(Action<List<GetRankingStatisticsResult>> callback) => getRanking.Call(callback, null, 0, 0);

    public void ReportContent(string type, MongoId id) => reportContent.Send(type, id);

    /// <summary>Ends the account for good.</summary>
    public void DeleteOwnAccount(Action<ZazUserAccountDeletionResponse> callback, Action<WebError> errorCallback) =>
        deleteOwnAccount.Call(callback, errorCallback, deleteSecret);

    /// <summary>Which advertisement has brought the player. A server that doesn't want to know may say so.</summary>
    public void AdjustData(Dictionary<string, string?> data) => adjustData.Call(null, static _ => { }, data);

    void IConfigurable.Configure(IConfig config) => 
        deleteSecret = config.GetValue("account/deletesecret") ?? AccountDeletion.DefaultSecret;
}
