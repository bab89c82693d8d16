/*
 * Plays the piggy bank through: tills fill it, a purchase in the store empties it, and the
 * player's diamonds grow by the reward that it showed. Both tests start with Begin, which prepares
 * the player, collects one till and waits for the store, so neither touches Bank or Store before
 * it. One then buys through the window, the other straight from the store, and both answer the
 * payment question themselves.
 */
using Halvorn.Engine.Device;
using Halvorn.Fennic.Economy.Packages;
using Halvorn.Fennic.Economy.PiggyBank;
using Halvorn.Fennic.Features.Buildings;
using Halvorn.Fennic.Features.TicketOffice;
using Halvorn.Fennic.Server.Features.Parks;
using Halvorn.Fennic.Server.Features.PiggyBank;
using PublisherServices = Marvet.Services.Core.ServiceManager;

namespace Halvorn.Tests.Play.PiggyBank;

public sealed class PiggyBankTests : PlayTest
{
    private const string Office = "building_ticket_office";

    private static VevAravivaZazozed Store => PublisherServices.GetService<VevAravivaZazozed>();

    private PiggyBankManager Bank => (PiggyBankManager)game.Service<IPiggyBankManager>();

    [Fact]
    public void Tills_fill_it_and_the_player_gets_the_diamonds_that_it_shows()
    {
        // With 1900 coins the reward reads 20; with the 900 of the other test it is 10.
        Begin(coins: 1900);
        game.Service<IPiggyBankManager>().ShowMainWindow();
        game.Run(1);
        game.Picture("piggy-bank");
        Assert.Equal(20, Bank.GetCurrentReward());
        game.Click("Open (Free)");
        game.Answer("Pay");
        game.Popup<PiggyBankPaymentReceivedNotification>();
        game.Picture("piggy-bank-opened");
        game.Answer("OK");
        Assert.Equal((20, false), (game.Diamonds, Bank.IsActive));
        game.Restart();
        // The restart shows that the diamonds are kept and that the emptied bank doesn't offer its
        // reward a second time.
        Assert.Equal((20, 0), (game.Diamonds, Bank.GetCurrentReward()));
    }

    [Fact]
    public void It_waits_while_it_is_being_paid()
    {
        Begin(coins: 900);
        // Five seconds are left when the purchase is about to start, and the ten that run after it
        // go past the end: an open payment must keep the bank active, with its 10 diamonds.
        game.Pass(Bank.End.DateTime - game.Now.UtcDateTime - TimeSpan.FromSeconds(5));
        game.Run(1);
        Store.Purchase(Store.GetPackage(Bank.Package!.PackageId));
        game.Run(10);
        Assert.Equal((true, 10), (Bank.IsActive, Bank.GetCurrentReward()));
        game.Answer("Pay");
        game.Popup<PiggyBankPaymentReceivedNotification>();
        game.Answer("OK");
        Assert.Equal(10, game.Diamonds);

        // An empty one can't be paid for.
        game.Host.World.System<Preferences>().Set(DebugStore.Mode, "pay");
        Store.Purchase(Store.GetPackage(Bank.Package!.PackageId));
        game.Until(() => !Store.IsPurchasing && !Store.HasUnconfirmed, "it is refused");
        Assert.Equal(10, game.Diamonds);
    }

    /// <summary>The first till after this has been emptied, and the store is open.</summary>
    private void Begin(int coins)
    {
        game.Start(player => player.Level(15).Diamonds(0).Watered().With<PiggyBanks.Bank>(bank =>
            (bank.Amount, bank.ExpireTime) = (coins, game.Now.AddDays(1)))
            .With(him => him.Park.Buildings.Find(building => building.TicketOfficeInfo is not null)!.TicketOfficeInfo!.Money = 50));
        new CollectTicketOfficeCommand(game.Thing(Office).GetModule<BuildingDataProvider>()!, videoWatched: false).Execute();
        game.Until(() => Store.IsAvailable, "the store is open");
    }
}
