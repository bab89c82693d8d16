using Halvorn.Fennic.Rules.Login;
using Halvorn.Fennic.Rules.Safekeeping;
using Halvorn.Fennic.Server.Features.Safekeeping;
using Halvorn.Fennic.Server.Features.Users;
using Halvorn.Fennic.Server.Sessions;

namespace Halvorn.Fennic.Server.Features.Login;

/// <summary>Lets clients in: a device is its player's key. One account has one session, so a new login ends the one before.</summary>
internal sealed class Logins(AccountBook accounts, Texts texts, ServerOptions options) : IFeature
{
    public const string Success = "1", FoundOnDevice = "66", UnknownAccount = "-1", WrongCredentials = "-3";

    /// <summary>Testers have a device for each player. Everybody knows its name, so it opens nothing while there are no testers.</summary>
    private const string TestersDevice = "developer ";

    [Call("user")]
    public object ValidateVersionLocalized(string digest, string? build, string platform, string? language)
    {
        var valid = digest == GameVersion.Digest(GameVersion.Current, platform, options.VersionSalt);
        var shown = EarlyTexts(language);
        return new
        {
            Valid = valid, Title = valid ? "" : shown["login_old_version_title"],
            Content = valid ? "" : shown["login_old_version_text"], Loca = shown,
        };
    }

    [Call("user")]
    public object LoginAction(Turn turn, string device, ClientLoginData client)
    {
        if (!options.Developer && device.StartsWith(TestersDevice)) return Answer(turn, client, WrongCredentials, "");
        var key = AccountBook.DeviceKey(device);
        var found = AccountBook.Find(turn.Documents, key);
        if (found is null || client.LoginType == LoginType.ForceNew)
        {
            var player = accounts.Open(turn.Documents, turn.Now, language: client.Language);
            AccountBook.AddLink(player, key);
            return Enter(turn, player, client, Success);
        }
        return Enter(turn, new Player(turn.Documents, found, turn.Now), client,
            client.LoginType == LoginType.FreshInstall ? FoundOnDevice : Success);
    }

    /// <summary>No account of the game has a password of its own; portal accounts come in through the portal.</summary>
    [Call("user")]
    public object ValidateLogin(Turn turn, string name, string password, string again, ClientLoginData client) =>
        Answer(turn, client, WrongCredentials, "");

    /// <summary>
    /// Opens somebody's account by name or support id. The device id in the answer lets the client log in as that player.
    /// </summary>
    [Call("user"), Developer]
    public object LogindevAction(Turn turn, DeveloperLogin login, ClientLoginData client)
    {
        var key = login.Type == "support-id" ? AccountBook.SupportKey(login.Login) : AccountBook.NameKey(login.Login);
        if (AccountBook.Find(turn.Documents, key) is not { } found) return Answer(turn, client, UnknownAccount, "");
        var player = new Player(turn.Documents, found, turn.Now);
        var device = $"{TestersDevice}{player.Id}";
        AccountBook.AddLink(player, AccountBook.DeviceKey(device));
        var answer = Enter(turn, player, client, Success);
        return answer with { DeviceId = device };
    }

    /// <summary>Ties the session to the account and ends the one that was.</summary>
    public LoginAnswer Enter(Turn turn, Player player, ClientLoginData client, string result)
    {
        var account = player.Get<Account>();
        if (account.Session is { } before && before != turn.Session.Id && turn.Documents.Find<Session>(before) is { } ended
            && ended.Account == player.Id)
        {
            ended.LoggedInElsewhere = true;
            if (ended.Replaced is { } older && older != turn.Session.Id
                && turn.Documents.Find<Session>(older) is { LoggedInElsewhere: true })
                turn.Documents.RemoveAllOf(older);
            turn.Session.Replaced = before;
        }
        turn.Session.Account = player.Id;
        turn.Session.LoggedInElsewhere = false;
        account.Session = turn.Session.Id;
        account.LastLogin = turn.Now;
        account.Language = client.Language ?? account.Language;
        return Answer(turn, client, result, account.SupportId) with { Setback = Setbacks.Tell(player) };
    }

    /// <summary>Only an account's last session and the one that it has ended can still be asked for an answer.</summary>
    [ServerStart]
    public void ForgetDeadSessions(Documents documents)
    {
        var sessions = documents.All<Session>().Select(stored => stored.Document).ToList();
        var alive = sessions.Where(session => session.Account is { } account && documents.Find<Account>(account)?.Session == session.Id)
            .SelectMany(session => (string?[])[session.Id, session.Replaced]).ToHashSet();
        foreach (var session in sessions.Where(session => !alive.Contains(session.Id))) documents.RemoveAllOf(session.Id);
    }

    public LoginAnswer Answer(Turn turn, ClientLoginData client, string result, string supportId) =>
        new(result, supportId, EarlyTexts(client.Language), turn.Now);

    /// <summary>What the client shows before it has loaded all texts.</summary>
    private Dictionary<string, string> EarlyTexts(string? language) => texts.In(language).Where(text => IsEarly(text.Key)).ToDictionary();

    private static bool IsEarly(string key) =>
        key.StartsWith("login_") || key.StartsWith("load_") || key.StartsWith("maintain_mode_") || key.StartsWith("developer_login_")
            || key.StartsWith("popup_user_found_on_login_")
        || key is "general_error" or "btn_continue_game" or "btn_start_new_game" or "btn_open_support" or "window_settings_support_id"
            or "game_module_load_park";

    public sealed record DeveloperLogin(string Type, string Login);

    public sealed record LoginAnswer(string Auth, string SupportId, Dictionary<string, string> Loca, DateTimeOffset ServerTime)
    {
        public string? DeviceId { get; init; }
        public Setback Setback { get; init; }
    }
}
