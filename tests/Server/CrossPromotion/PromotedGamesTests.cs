/*
 * Reports installations of promoted games to a running test server over plain HTTP, once as a
 * batch in a query string and once as a posted form. Both ways carry a hash calculated from the
 * user, the two games and a key, and the server's answer shows whether that hash fits the reported
 * data.
 */
using System.Text.Json.Nodes;
using Halvorn.Fennic.Rules.CrossPromotion;

namespace Halvorn.Tests.Server.CrossPromotion;

public sealed class PromotedGamesTests : TestServer
{
    [Fact]
    public async Task Only_installations_that_are_proven_are_taken_down()
    {
        using var http = new HttpClient();
        var endpoint = (string)JsonNode.Parse(await http.GetStringAsync(new Uri(Server.Address, "api/crosspromo/endpoint")))!["endpoint"]!;
        object Entry(string hash) => new { GameId = 1, TargetGameId = 2, UserId = "7", Hash = hash, TriesToRegister = 2, Lang = "en" };
        // The entries differ in nothing but their hash, so the two statuses can be put down to it.
        // Their order in the answer is that of the batch.
        var batch = System.Text.Json.JsonSerializer.Serialize(
            new { Data = new[] { Entry(CrossPromotionUtils.CalculateHash("7", 1, 2, CrossPromotionUtils.DefaultKey)), Entry("made up") } });
        var answer = JsonNode.Parse(await http.GetStringAsync($"{endpoint}?mode=registerinstallbatch&batch={Uri.EscapeDataString(batch)}"))!;
        Assert.Equal([true, false], answer.AsArray().Select(entry => (bool)entry!["Status"]!));
        // The refused entry comes back with its count of tries as it was sent, 2.
        Assert.Equal(2, (int)answer[1]!["TriesToRegister"]!);
    }

    [Theory]
    [InlineData("", "{\"status\":\"OK\"}")]
    [InlineData("8", "{\"status\":\"WRONG_HASH\"}")]
    public async Task A_form_reports_a_single_one(string otherUser, string expected)
    {
        using var http = new HttpClient();
        // The hash is made for user 7. With "8" appended the form names user 78, so the hash no
        // longer fits.
        using var form = new FormUrlEncodedContent(new Dictionary<string, string>
        {
            ["mode"] = "registerinstall", ["userId"] = $"7{otherUser}", ["gameId"] = "1", ["targetId"] = "2", ["lang"] = "en",
            ["hash"] = CrossPromotionUtils.CalculateHash("7", 1, 2, CrossPromotionUtils.DefaultKey),
        });
        var address = new Uri(Server.Address, "mobile/crosspromo");
        Assert.Equal(expected, await (await http.PostAsync(address, form)).Content.ReadAsStringAsync());
        // Posting the accepted form again shows that the first report was stored. The content can
        // be sent twice because it holds its bytes in memory.
        if (otherUser == "")
            Assert.Equal("{\"status\":\"ALREADY_INSTALLED\"}", await (await http.PostAsync(address, form)).Content.ReadAsStringAsync());
    }
}
