/*
 * Registers and logs in at the portal over HTTP, then uses the token and secret it returns to tie
 * a portal account to a player on the game server. Enter does this for one fixed account, and Post
 * sends the form and parses whatever comes back. Registering has to come before a login, because
 * the login relies on the account that it created.
 */
using System.Text.Json.Nodes;

namespace Halvorn.Tests.Server.Portal;

public sealed class PortalTests : TestServer
{
    [Fact]
    public async Task A_portal_account_opens_the_same_player_on_another_device()
    {
        var first = await Play();
        var id = (string)(await first.User())["_id"]!;
        var (token, secret) = await Enter("register");
        Assert.Equal(1, (int)(await first.Call("user", "linkPortalAccount", token, secret))!["result"]!);
        // Linking the same account to the same player again changes nothing and answers 0 instead
        // of 1.
        Assert.Equal(0, (int)(await first.Call("user", "linkPortalAccount", token, secret))!["result"]!);

        var second = await Play("another device");
        (token, secret) = await Enter("login");
        var taken = await second.Call("user", "linkPortalAccount", token, secret);
        // The account already belongs to the first player, so the link is refused with -5, and the
        // answer carries that player's level to choose by.
        Assert.Equal((-5, 1), ((int)taken!["result"]!, (int)taken["userLevel"]!));

        (token, secret) = await Enter("login");
        await second.Call("user", "portalLogin", token, secret, new { language = "EN", login_type = "standard" });
        Assert.Equal(id, (string)(await second.User())["_id"]!);
    }

    [Theory]
    [InlineData("login", "Ada", "wrong", "", 102)]
    [InlineData("register", "ada", "secret", "ada@example.org", 12)]
    [InlineData("register", "Eve", "short", "eve@example.org", 14)]
    [InlineData("register", "Eve", "secret", "nowhere", 13)]
    public async Task What_does_not_fit_is_refused_with_its_code(string action, string name, string password, string email, int code)
    {
        // Ada must exist first: "ada" then collides with her despite the small letter (12), and
        // "wrong" fails against a real account (102).
        await Enter("register");
        Assert.Equal(code, (int)(await Post(action, name, password, email))["code"]!);
    }

    private async Task<(string Token, string Secret)> Enter(string action)
    {
        var answer = await Post(action, "Ada", "secret", "ada@example.org");
        return ((string)answer["token"]!, (string)answer["token_secret"]!);
    }

    private async Task<JsonNode> Post(string action, string name, string password, string email)
    {
        using var http = new HttpClient();
        using var form = new FormUrlEncodedContent(new Dictionary<string, string>
        {
            ["action"] = action, ["username"] = name, ["password"] = password, ["email"] = email, ["key"] = "fennic",
        });
        using var answer = await http.PostAsync(string.Format(Server.Portal, "en"), form);
        // The HTTP status is not checked, so a refusal is read from the code in the body.
        return JsonNode.Parse(await answer.Content.ReadAsStringAsync())!;
    }
}
