/*
 * Follows one account through the login for testers: a zoo is opened by its login name while
 * Developer is true, then the server restarts without testers. Developer reads the ended field, so
 * the restart has to set it for the change to take effect.
 */
namespace Halvorn.Tests.Server.Debug;

public sealed class TesterLoginTests : TestServer
{
    private bool ended;

    protected override bool Developer => !ended;

    [Fact]
    public async Task A_tester_opens_any_zoo_by_name_until_the_server_has_no_testers_any_more()
    {
        await (await Play("ada")).Do("setLoginPassword", new { login = "Ada" });
        var device = await DeviceOf("Ada");
        // Asking twice must yield the same device.
        Assert.Equal(device, await DeviceOf("Ada"));
        Assert.Equal("Ada", (string)(await (await Play(device)).User())["login"]!);

        await Restart(() => ended = true);
        await Assert.ThrowsAsync<ServerError>(() => DeviceOf("Ada"));
        // The device handed to the tester stops working after the restart, while the player's own
        // device "ada" still opens the zoo.
        Assert.Equal("-3", (string)(await Connect(device).Login())!["auth"]!);
        Assert.Equal("Ada", (string)(await (await Play("ada")).User())["login"]!);
    }

    private async Task<string> DeviceOf(string name)
    {
        var client = new { language = "EN", client_version = "1.0.0", platform = "Android", login_type = "standard" };
        return (string)(await Connect().Call("user", "logindevAction", new { type = "username", login = name }, client))!["device_id"]!;
    }
}
