using Halvorn.Core.WebServices;
using Halvorn.Fennic.App.Calls;
using Newtonsoft.Json.Linq;

namespace Halvorn.Fennic.App.Login;

/// <summary>The server's service "steam", for an edition of the game that a store sells.</summary>
public sealed class SteamService : BaseService
{
    public SteamService(IRemoteServices remoting) : base(remoting, "steam")
    {
        forceLoginUser = new(this, "forceLoginUser");
        loginUser = new(this, "loginUser");
        getPaymentUrl = new(this, "getPaymentUrl");
    }

    public MvtJsonCall<JToken?> forceLoginUser { get; }
    public MvtJsonCall<JToken?> loginUser { get; }
    public MvtJsonCall<string> getPaymentUrl { get; }

    public void ForceLoginUser(int user) => forceLoginUser.Send(user);

    public void LoginUser(int application, string ticket, string userName) => loginUser.Send(application, ticket, userName);

    public void GetPaymentUrl() => getPaymentUrl.Send();
}
