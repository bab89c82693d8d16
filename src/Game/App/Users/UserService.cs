using Halvorn.Core.WebServices;
using Halvorn.Fennic.App.Calls;
using Halvorn.Fennic.App.Login;

namespace Halvorn.Fennic.App.Users;

/// <summary>The server's service "user".</summary>
public sealed class UserService : BaseService
{
    public UserService(IRemoteServices remoting) : base(remoting, "user")
    {
        loginAction = new(this, "loginAction");
        getUser = new(this, "getUser");
        validateVersion = new(this, "validateVersionLocalized");
    }

    public MvtJsonCall<ValidateLoginResponse> loginAction { get; }
    public MvtJsonCall<GetUserResponse> getUser { get; }
    public MvtJsonCall<ValidateVersionResponse> validateVersion { get; }

    public void LoginAction(string device, ClientLoginData client) => loginAction.Send(device, client);

    public void GetUser() => getUser.Send();

    public void ValidateVersion(string digest, string build, string platform, string language) =>
        validateVersion.Send(digest, build, platform, language);
}
