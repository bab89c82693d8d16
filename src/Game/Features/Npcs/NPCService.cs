using Halvorn.Core.WebServices;
using Halvorn.Fennic.App.Calls;

namespace Halvorn.Fennic.Features.Npcs;

/// <summary>The server's service "npcs".</summary>
public sealed class NPCService : BaseService
{
    public NPCService(IRemoteServices remoting) : base(remoting, "npcs") => getNpcList = new(this, "getNpcList");

    /// <summary>The player's guests as they are now. The user record has them as well.</summary>
    public MvtJsonCall<List<NPCData>> getNpcList { get; }

    public void GetNpcList() => getNpcList.Send();
}
