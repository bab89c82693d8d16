using System.Security.Cryptography;
using Halvorn.Fennic.Server.Features.Users;
using Halvorn.Fennic.Server.Sessions;

namespace Halvorn.Fennic.Server.Features.Packages;

/// <summary>Gives each player a number for the payment server, and knows who is behind one.</summary>
internal sealed class PaymentAccounts : IFeature
{
    /// <summary>Any JSON reader can hold it.</summary>
    private const int Bytes = 6;

    [UserRecord]
    public long PaymentId(Player player)
    {
        var purchases = player.Get<Purchases>();
        while (purchases.PaymentId == 0)
        {
            var id = Convert.ToInt64(RandomNumberGenerator.GetHexString(2 * Bytes), 16);
            if (id == 0 || AccountBook.Find(player.Documents, KeyOf(id)) is not null) continue;
            purchases.PaymentId = id;
            AccountBook.AddLink(player, KeyOf(id));
        }
        return purchases.PaymentId;
    }

    /// <returns>None unless he is logged in.</returns>
    public static Player? Find(Documents documents, DateTimeOffset now, string paymentId) =>
        long.TryParse(paymentId, out var id) && AccountBook.Find(documents, KeyOf(id)) is { } owner
        && documents.Find<Account>(owner)?.Session is { } session
        && documents.Find<Session>(session) is { LoggedInElsewhere: false } client && client.Account == owner
            ? new Player(documents, owner, now) : null;

    private static string KeyOf(long id) => $"payment:{id}";
}
