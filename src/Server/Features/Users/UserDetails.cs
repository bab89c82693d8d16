using Halvorn.Fennic.Rules.Users;
using Halvorn.Fennic.Server.Features.Settings;

namespace Halvorn.Fennic.Server.Features.Users;

/// <summary>The user record, and what a player changes about his account.</summary>
internal sealed class UserDetails(FeatureIndex features, AccountBook accounts) : IFeature
{
    private const int LongestName = 24;

    /// <summary>Everything that the features know about the player, each under its own key.</summary>
    [Call("user")]
    public object GetUser(Turn turn) => features.UserRecord
        .Select(part => (part.Key, Value: part.Value.Invoke(turn)))
        .Where(part => part.Value is not null)
        .ToDictionary(part => part.Key, part => part.Value);

    [UserRecord("_id")] public string Id(Player player) => player.Id;
    [UserRecord] public string Login(Player player) => player.Get<Account>().Name;
    [UserRecord] public string SupportId(Player player) => player.Get<Account>().SupportId;
    [UserRecord] public UserRole Role(Player player) => player.Get<Account>().Role;

    /// <summary>The client answers by itself for a name that is taken or that the player has already.</summary>
    [Command]
    public object SetLoginPassword(Player player, string login)
    {
        var account = player.Get<Account>();
        var name = login.Trim();
        if (name is "" || name != PlainText.Of(name, LongestName)) return new { Success = false, State = "invalid" };
        if (name == account.Name)
        {
            Confirm(player);
            return new { Success = false, State = "same_name" };
        }
        var key = AccountBook.NameKey(name);
        var owner = AccountBook.Find(player.Documents, key);
        if (owner is not null && owner != player.Id) return new { Success = false, State = "user_exists" };
        AccountBook.RemoveLink(player, AccountBook.NameKey(account.Name));
        AccountBook.AddLink(player, key);
        account.Name = name;
        Confirm(player);
        return new { Success = true, State = "" };
    }

    /// <summary>He is known by the name that he wants, so others may ask for his friendship.</summary>
    private static void Confirm(Player player)
    {
        var settings = player.Get<PlayerSettings>().Values;
        settings["invite_enabled"] = true;
        settings["username_validated"] = true;
    }

    /// <summary>Ends the game of the player who asks. The next login from his device begins a new one.</summary>
    [Call("user")]
    public bool DeleteUser(Turn turn)
    {
        accounts.Close(turn.Player);
        turn.Session.Account = null;
        return true;
    }

    [Call("user"), Developer]
    public object GetAllUsers(Documents documents) =>
        documents.All<Account>().Select(user => new { UserId = user.Owner, Username = user.Document.Name, Uuid = user.Document.SupportId });
}
