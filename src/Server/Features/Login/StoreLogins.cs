namespace Halvorn.Fennic.Server.Features.Login;

/// <summary>
/// Answers editions of the game that a store sells. No store has given this server the means to check a ticket, so it lets nobody in on
/// one, and has no page for payments.
/// </summary>
internal sealed class StoreLogins(Logins login) : IFeature
{
    [Call("user")]
    public object LoginActionSteam(Turn turn, string ticket, ClientLoginData client, string storeName, string device) =>
        login.Answer(turn, client, Logins.WrongCredentials, "");

    [Call("user")]
    public object LoginActionEpic(
        Turn turn, string token, string refreshToken, ClientLoginData client, string storeName, string device) =>
        login.Answer(turn, client, Logins.WrongCredentials, "");

    [Call("steam")]
    public bool LoginUser(int appId, string ticket, string storeName) => false;

    [Call("steam")]
    public bool ForceLoginUser(int userNumber) => false;

    [Call("steam")]
    public string GetPaymentUrl() => "";
}
