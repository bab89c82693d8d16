using System.Text;
using Halvorn.Fennic.App.Json;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Server;
using Halvorn.Fennic.Server.Calls;
using Halvorn.Fennic.Server.Json;
using Microsoft.Extensions.DependencyInjection;

namespace Halvorn.Tests.Play.Harness;

/// <summary>What the game would read if it logged in now. Nothing on the server changes, and the game that runs stays logged in.</summary>
internal sealed class FreshLogin(LocalServer server, string player)
{
    public GetUserResponse User => field ??= Call<GetUserResponse>("user", "getUser");

    public List<VOPark> Parks => field ??= Call<GetAllParksOfUserResponse>("park", "getAllParksOfUser").parks;

    /// <summary>For what a feature fetches with a call of its own.</summary>
    public T Call<T>(string service, string method, params object?[] parameters)
    {
        var answer = server.Services.GetRequiredService<Switchboard>().Change(turn =>
        {
            turn.Session.Account = player;
            var handler = server.Services.GetRequiredService<FeatureIndex>().FindCall(service, method)!;
            var written = Wire.Write(handler.Invoke(turn, Wire.Element((object?[])["msg_0", .. parameters])));
            turn.Documents.Forget();
            return written;
        });
        return new ClientJsonConverter().DeserializeObject<T>(Encoding.UTF8.GetString(answer))!;
    }
}
