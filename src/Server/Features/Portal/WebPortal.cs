using System.Net.Mail;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json.Serialization;
using Halvorn.Fennic.Server.Features.Levels;
using Halvorn.Fennic.Server.Features.Login;
using Halvorn.Fennic.Server.Features.Users;

namespace Halvorn.Fennic.Server.Features.Portal;

/// <summary>
/// The web portal of this server. A client logs in or registers here with name and password, gets a token and a secret, and lets the game
/// server tie the portal account to the player or open the player that it is tied to.
/// </summary>
internal sealed class WebPortal(Switchboard switchboard, AccountBook accounts, Logins login, UserDetails users, Texts texts, ServerOptions options)
    : IWebFeature
{
    private const int Linked = 1, LinkedToAnother = -5, Refused = 0;
    private const int NameTaken = 12, BadEmail = 13, BadPassword = 14, WrongCredentials = 102, UnknownAction = 206;
    private const int ShortestPassword = 6, LongestEntry = 100;

    private static readonly TimeSpan TokenLife = TimeSpan.FromMinutes(10);

    public void Map(IEndpointRouteBuilder routes) => routes.MapPost("/portal/{language}", async (string language, HttpRequest request) =>
    {
        if (!request.HasFormContentType) return Results.BadRequest();
        var form = await request.ReadFormAsync();
        string Field(string name) => form[name].ToString() is { Length: <= LongestEntry } text ? text.Trim() : "";
        // The address goes by the player's machine. His game may speak another language, and its key ends in that.
        var words = texts.In(Field("key").Split('-') is [_, var spoken] ? spoken : language);
        return Results.Json(Field("action") switch
        {
            "register" => Register(Field("username"), Field("password"), Field("email"), words),
            "login" => LogIn(Field("username"), Field("password"), words),
            _ => Error(UnknownAction, ""),
        });
    });

    /// <summary>Ties the portal account to the player, unless it opens another one already.</summary>
    [Call("user")]
    public object LinkPortalAccount(Turn turn, string token, string secret)
    {
        var player = turn.Player;
        if (Redeem(turn, token, secret) is not { } account) return new LinkAnswer(Refused, "", 0);
        if (account.Player is { } other && other != player.Id && turn.Documents.Find<Account>(other) is not null)
            return AnswerFor(turn, LinkedToAnother, other);
        account.Player = player.Id;
        return AnswerFor(turn, Linked, player.Id);
    }

    /// <summary>Whether the portal account opens a player already.</summary>
    [Call("user")]
    public object ValidatePortalLogin(Turn turn, string token, string secret) =>
        Redeem(turn, token, secret)?.Player is { } player ? AnswerFor(turn, Linked, player) : new LinkAnswer(Refused, "", 0);

    /// <summary>Whoever has deleted his game begins a new one.</summary>
    [Call("user")]
    public object PortalLogin(Turn turn, string token, string secret, ClientLoginData client)
    {
        if (Redeem(turn, token, secret) is not { } account) return login.Answer(turn, client, Logins.UnknownAccount, "");
        if (account.Player is null || turn.Documents.Find<Account>(account.Player) is null)
            account.Player = accounts.Open(turn.Documents, turn.Now, language: client.Language).Id;
        return login.Enter(turn, new Player(turn.Documents, account.Player, turn.Now), client, Logins.Success);
    }

    [Condition]
    public bool PortalAccountConnected(Player player) =>
        player.Documents.All<PortalAccount>().Any(found => found.Document.Player == player.Id);

    /// <summary>The player is gone for good, and the portal keeps nothing about him.</summary>
    [Call("user")]
    public object DeleteOwnAccount(Turn turn, string secret)
    {
        if (secret != options.DeletionSecret) return new { Success = false };

        foreach (var (key, account) in turn.Documents.All<PortalAccount>())
            if (account.Player == turn.Session.Account) turn.Documents.Remove<PortalAccount>(key);
        return new { Success = users.DeleteUser(turn) };
    }

    private object Register(string name, string password, string email, IReadOnlyDictionary<string, string> texts)
    {
        var taken = Error(NameTaken, new { name = texts["portal_name_taken"] });
        if (name == "" || Look(name) is not null) return taken;
        if (password.Length < ShortestPassword) return Error(BadPassword, new { pass = texts["portal_password_short"] });
        if (!MailAddress.TryCreate(email, out _)) return Error(BadEmail, new { email = texts["portal_email_wrong"] });
        var account = new PortalAccount { Email = email };
        account.SetPassword(password);
        return switchboard.Change(turn =>
        {
            if (turn.Documents.Find<PortalAccount>(KeyOf(name)) is not null) return taken;
            turn.Documents.Add(KeyOf(name), account);
            return Admit(turn, KeyOf(name));
        });
    }

    private object LogIn(string name, string password, IReadOnlyDictionary<string, string> texts)
    {
        var wrong = Error(WrongCredentials, texts["portal_credentials_wrong"]);
        if (Look(name) is not { } account || !account.Fits(password)) return wrong;
        return switchboard.Change(turn =>
            turn.Documents.Find<PortalAccount>(KeyOf(name))?.Salt.SequenceEqual(account.Salt) == true ? Admit(turn, KeyOf(name)) : wrong);
    }

    /// <summary>Nobody should wait while a password is hashed: that is done between this turn and one that looks again.</summary>
    private PortalAccount? Look(string name) => switchboard.Change(turn => turn.Documents.Find<PortalAccount>(KeyOf(name)));

    private static string KeyOf(string name) => $"portal:{name.ToLowerInvariant()}";

    private static object Admit(Turn turn, string key)
    {
        var (token, secret) = (RandomNumberGenerator.GetHexString(32), RandomNumberGenerator.GetHexString(32));
        turn.Documents.Add(TokenKey(token, secret), new PortalToken { PortalAccount = key, Expires = turn.Now + TokenLife });
        return new { token, token_secret = secret };
    }

    /// <summary>A token is good for one use.</summary>
    private static PortalAccount? Redeem(Turn turn, string token, string secret)
    {
        var key = TokenKey(token, secret);
        if (turn.Documents.Find<PortalToken>(key) is not { } found) return null;
        turn.Documents.Remove<PortalToken>(key);
        return found.Expires < turn.Now ? null : turn.Documents.Find<PortalAccount>(found.PortalAccount);
    }

    private static LinkAnswer AnswerFor(Turn turn, int result, string player) => new(
        result, turn.Documents.Find<Account>(player)?.Name ?? "", turn.Documents.Find<Experience>(player)?.Level ?? 1);

    private static object Error(int code, object error) => new { code, error };

    private static string TokenKey(string token, string secret) =>
        $"token:{Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes($"{token} {secret}")))}";

    private sealed record LinkAnswer(
        int Result, [property: JsonPropertyName("userName")] string UserName, [property: JsonPropertyName("userLevel")] int UserLevel);
}
