/*
 * Lets an account be found under several keys: a Link document per key holds the account's id, and
 * the account lists its keys in Links. AddLink and RemoveLink change both sides together, because
 * Close relies on that list to find the links.
 */
using System.Security.Cryptography;
using System.Text;

namespace Halvorn.Fennic.Server.Features.Accounts;

/// <summary>Finds, opens and closes accounts.</summary>
internal sealed class AccountBook(FeatureIndex features) : IFeature
{
    /// <summary>
    /// All upper case, as SupportKey raises what it is given: "ab2cd3" finds AB2CD3.
    /// </summary>
    private const string SupportDigits = "ABCDEFGHJKLMNPQRSTUVWXYZ23456789";

    public static string DeviceKey(string device) => $"device:{Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(device)))}";
    public static string NameKey(string name) => $"name:{name.ToLowerInvariant()}";
    public static string SupportKey(string supportId) => $"support:{supportId.ToUpperInvariant()}";

    public static string? Find(Documents documents, string key) => documents.Find<Link>(key)?.Account;

    public Player Open(Documents documents, DateTimeOffset now)
    {
        var player = new Player(documents, ObjectId.New(), now);
        var account = player.Get<Account>();
        // Draws again until no account has the id, since AddLink would otherwise take the key from
        // its holder.
        do account.SupportId = RandomNumberGenerator.GetString(SupportDigits, 6);
        while (Find(documents, SupportKey(account.SupportId)) is not null);
        account.Name = $"Keeper {account.SupportId}";
        account.Created = now;
        AddLink(player, SupportKey(account.SupportId));
        AddLink(player, NameKey(account.Name));
        // The NewPlayer handlers want a turn, so they get one with a makeshift session, after the
        // account has its name and links.
        var turn = new Turn(new Sessions.Session { Id = "", Account = player.Id }, documents, now);
        foreach (var begin in features.NewPlayer) begin.Invoke(turn, default);
        return player;
    }

    /// <summary>Lets the account be found under one more key. Whoever had the key loses it.</summary>
    public static void AddLink(Player player, string key)
    {
        // The former holder must lose the key first: RemoveLink deletes the Link document, and run
        // later it would delete the new one.
        if (Find(player.Documents, key) is { } former) RemoveLink(player.Other(former), key);
        player.Documents.Get<Link>(key).Account = player.Id;
        player.Get<Account>().Links.Add(key);
    }

    public static void RemoveLink(Player player, string key)
    {
        player.Documents.Remove<Link>(key);
        player.Get<Account>().Links.Remove(key);
    }

    public static void Close(Player player)
    {
        // The links go first, while the account that lists them can still be read.
        foreach (var link in player.Get<Account>().Links) player.Documents.Remove<Link>(link);
        player.Documents.RemoveAllOf(player.Id);
    }

    private sealed class Link
    {
        public string Account { get; set; } = "";
    }
}
