using System.Text.Json;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Server.Features.Actions;
using Halvorn.Fennic.Server.Features.Economy;
using Halvorn.Fennic.Server.Features.Warehouse;

namespace Halvorn.Fennic.Server.Features.ShellGame;

/// <summary>Lets players open shells, and buy what lies beside the rewards.</summary>
internal sealed class ShellPlay(ShellGames games, Rewards rewards, Payments payments) : IFeature
{
    /// <summary>Seconds that a shell opened in the last moment may take to get here.</summary>
    private const int Tolerance = 2;

    [UserRecord("shell_game")]
    public ShellRecord ShellGame(Player player) => player.Get<ShellRecord>();

    /// <summary>One in each cycle but the last. A shell that was opened in this game before brings nothing more.</summary>
    /// <param name="actionParams">The names that the game has given to what it has created.</param>
    [Command]
    public void OpenShell(Player player, int shellId, JsonElement? actionParams)
    {
        var (game, shell, record, now) = Find(player, shellId);
        if (game.Cycles.IsLastCycle(now - Tolerance)) throw new Refusal("No more shells are opened.");
        if (record.OpenedShells.Exists(opened => game.Cycles.IsThisCycle(opened.Opened.ToUnixTimeSeconds(), now)))
            throw new Refusal("A shell has been opened in this cycle.");
        if (!record.OpenedShells.Exists(opened => opened.ShellId == shellId)) rewards.Grant(player, [shell.Reward], actionParams ?? default);
        record.OpenedShells.Add(new(shellId, player.Now, game.Id));
    }

    /// <summary>Who has just opened the shell pays less, also if the next cycle has begun while he was asked.</summary>
    [Command]
    public void BuyShellGameOffer(Player player, int shellId, string userProductId, Price pricePayed)
    {
        var (game, shell, record, _) = Find(player, shellId);
        if (record.OffersBought.Exists(offer => offer.ShellId == shellId)) throw new Refusal("That offer has been bought.");
        var isFresh = record.OpenedShells is [.., var last] && last.ShellId == shellId
            && game.Cycles.IsThisCycle(last.Opened.ToUnixTimeSeconds(), player.AskedAt.ToUnixTimeSeconds());
        payments.TakeAgreed(player, new BalancePrice(isFresh ? shell.PriceDiscount : shell.Price, Currency.Premium), pricePayed);
        player.Get<Stock>().Add(
            shell.Offer.Text("product_id")!, shell.Offer.Whole("amount"), player.Now, earnsExperience: false, id: userProductId);
        record.OffersBought.Add(new(shellId, game.Id));
    }

    private (ShellGame Game, Shell Shell, ShellRecord Record, long Now) Find(Player player, int shellId)
    {
        var game = games.At(player.Now);
        var shell = game.Shells.FirstOrDefault(shell => shell.ShellId == shellId) ?? throw new Refusal($"There is no shell {shellId}.");
        var record = player.Get<ShellRecord>();
        record.KeepOnly(game.Id);
        return (game, shell, record, player.Now.ToUnixTimeSeconds());
    }
}
