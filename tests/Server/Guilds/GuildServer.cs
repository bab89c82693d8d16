using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Server.Features.Economy;
using Halvorn.Fennic.Server.Features.Guilds;

namespace Halvorn.Tests.Server.Guilds;

/// <summary>A server whose players found and join guilds.</summary>
public abstract class GuildServer : TestServer
{
    /// <returns>The guild's id.</returns>
    protected async Task<string> Found(TestClient client, string name)
    {
        await Change(client, player => player.Get<Wallet>()[Currency.Premium] = 60);
        var founding = new
        {
            guild_name = name, language_code = "EN", currency = "premium", price_payed = new { type = "balance", price = 60, currency = "premium" },
        };
        return (string)(await client.Do("createGuild", founding))!["data"]!["guild_id"]!;
    }

    /// <summary>Without a letter.</summary>
    protected Task Join(TestClient client, string guild) => Change(client, player => Feature<Fennic.Server.Features.Guilds.Guilds>()
        .Join(player.Documents, player.Documents.Find<Guild>(guild)!, GuildPeople.Member(player), player.Now));

    /// <summary>What the server makes of a call that may be refused.</summary>
    protected static async Task<string> Answer(TestClient client, string call, params object[] parameters) =>
        (string)(await client.Call("guild", call, parameters))!["result"]!;
}
