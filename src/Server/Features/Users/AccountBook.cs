/*
 * Opens and closes accounts and keeps the keys by which they are found. A key made from a device,
 * a name or a support id leads to a Link document, which holds the id of the account. The account
 * lists its keys in turn, and AddLink and RemoveLink change both sides together, so that Close can
 * find every link to delete.
 */
using System.Security.Cryptography;
using System.Text;
using Halvorn.Fennic.Rules.Friends;

namespace Halvorn.Fennic.Server.Features.Users;

/// <summary>Finds, opens and closes accounts.</summary>
internal sealed class AccountBook(FeatureIndex features, Texts texts) : IFeature
{
    /// <summary>
    /// I, O, 0 and 1 are left out, as they are easily mistaken for each other.
    /// </summary>
    private const string SupportDigits = "ABCDEFGHJKLMNPQRSTUVWXYZ23456789";

    /// <summary>
    /// The hash gives a key of the same length for a device string of any length.
    /// </summary>
    public static string DeviceKey(string device) => $"device:{Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(device)))}";

    /// <summary>Names that look alike are one name, however their letters were typed.</summary>
    public static string NameKey(string name) =>
        $"name:{PlainText.Of(name, int.MaxValue).Normalize(NormalizationForm.FormKC).ToLowerInvariant()}";

    /// <summary>
    /// Support ids are drawn in capitals, so one typed as "ab2" is still found under "AB2".
    /// </summary>
    public static string SupportKey(string supportId) => $"support:{supportId.ToUpperInvariant()}";

    public static string? Find(Documents documents, string key) => documents.Find<Link>(key)?.Account;

    /// <param name="id">For players that the server makes up itself.</param>
    /// <param name="language">Whoever has no name is given one in it.</param>
    public Player Open(Documents documents, DateTimeOffset now, string? id = null, string? name = null, string? language = null)
    {
        var player = new Player(documents, id ?? ObjectId.New(), now);
        var account = player.Get<Account>();
        // Draws again while the id is taken, because AddLink below would otherwise take the key
        // from its holder.
        do account.SupportId = RandomNumberGenerator.GetString(SupportDigits, Friendship.SupportIdLength);
        while (Find(documents, SupportKey(account.SupportId)) is not null);
        account.Name = name ?? $"{texts.In(language)["generic_player_name"]} {account.SupportId}";
        account.Created = now;
        AddLink(player, SupportKey(account.SupportId));
        AddLink(player, NameKey(account.Name));
        // The features come last, so they find an account that already has its name and links.
        foreach (var begin in features.NewPlayer) begin.Invoke(null, player: player);
        return player;
    }

    /// <summary>Lets the account be found under one more key. Whoever had the key loses it.</summary>
    public static void AddLink(Player player, string key)
    {
        // The former holder's own list must lose the key too, or closing that account later would
        // delete the link that now leads to this one.
        if (Find(player.Documents, key) is { } former) RemoveLink(new Player(player.Documents, former, player.Now), key);
        player.Documents.Get<Link>(key).Account = player.Id;
        player.Get<Account>().Links.Add(key);
    }

    public static void RemoveLink(Player player, string key)
    {
        player.Documents.Remove<Link>(key);
        player.Get<Account>().Links.Remove(key);
    }

    public void Close(Player player)
    {
        // The features are told first, while the player's documents and links still exist.
        foreach (var leave in features.ClosingAccount) leave.Invoke(null, player: player);
        // Links are stored under their keys, not under the player's id, and the list of them is in
        // a document that the next line removes.
        foreach (var link in player.Get<Account>().Links) player.Documents.Remove<Link>(link);
        player.Documents.RemoveAllOf(player.Id);
    }

    [Document("Link")]
    private sealed class Link
    {
        public string Account { get; set; } = "";
    }
}
