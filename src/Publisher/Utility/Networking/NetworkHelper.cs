using Halvorn.Engine.Device;
using Halvorn.Engine.Scene;
using Marvet.Await;

namespace Marvet.MarvetCode.Networking;

/// <summary>Finds out whether there is anything behind an address.</summary>
public static class NetworkHelper
{
    private const double Patience = 15;

    /// <summary>Whether the address answers with status 200. The game goes on meanwhile.</summary>
    public static IAwaitable<bool> IsUrlReachable(string url)
    {
        var reachable = new BasicAwaitable<bool>();
        World.Current.System<Http>().Send(new HttpCall(url, HttpMethod.Head) { Patience = Patience })
            .OnDone(call => reachable.SetResult(call.Status == 200));
        return reachable;
    }
}
