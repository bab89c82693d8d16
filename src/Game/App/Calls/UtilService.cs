using Halvorn.Core.WebServices;
using Halvorn.Fennic.App.Start;

namespace Halvorn.Fennic.App.Calls;

/// <summary>The server's service "util". Each user has one of its own.</summary>
public sealed class UtilService : BaseService
{
    public UtilService(IRemoteServices remoting) : base(remoting, "util") => getResourceConfig = new(this, "getResourceConfig");

    public MvtJsonCall<GetResourceConfigData> getResourceConfig { get; }

    public void GetResourceConfig() => getResourceConfig.Send(Bootstrap.GameVersion);
}
