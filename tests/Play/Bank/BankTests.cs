/*
 * Exchanges diamonds for coins and redeems bonus codes as a player would, with the balances and
 * messages as proof. Enter types a code and sends it, opening the code window first where needed.
 * The restarts show that the outcome was stored.
 */
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Economy.BonusCodes;
using Halvorn.Fennic.Economy.Received;

namespace Halvorn.Tests.Play.Bank;

public sealed class BankTests : PlayTest
{
    [Fact]
    public void Diamonds_become_coins()
    {
        game.Start(player => player.Level(6).Features("bank").Diamonds(9).Coins(40));
        game.Click("Coins");
        game.Run(0.5);
        // No amount has been chosen yet, so there is nothing to exchange until All is clicked.
        Assert.False(game.CanClick("Exchange"));
        game.Click("All");
        game.Picture("bank");
        game.Click("Exchange");
        game.Answer("Yes");
        // Nine diamonds at 250 coins make 2250, and with the 40 he had 2290.
        Assert.Equal((0, 40 + 9 * 250), (game.Diamonds, game.Coins));
        game.Restart();
        Assert.Equal((0, 40 + 9 * 250), (game.Diamonds, game.Coins));
    }

    [Fact]
    public void A_code_brings_its_present_once()
    {
        var way = game.Detour();
        game.Start(player => player.Level(6));
        var fuel = game.Fuel;
        Enter("nonsense");
        game.Until(() => game.Shows("Nobody here knows this code. Is there a typo in it?"), "the player is told");
        game.Picture("bonus-code");
        game.Answer("OK");

        (way.Wrong, way.To) = (BadConnection.Fault.Deaf, "\"code\"");
        Enter(" pipsbox ");
        game.Until(() => game.Shows("The code did not get through. Try again in a moment."), "the player is told");
        game.Answer("OK");
        way.Release();

        // The code still stands in the field after the failure, so it is sent again without
        // typing. However far the first attempt got, the fuel may rise by 10 just once.
        game.Click("Redeem");
        game.Until(() => game.Shows("That's right! A box from Pip is on its way to you."), "the player is told");
        game.Answer("OK");
        game.Popup<ExternalRewardReceivedNotification>();
        game.Answer("OK");
        Assert.Equal(fuel + 10, game.Fuel);

        game.Restart();
        Enter("PIPSBOX");
        game.Until(() => game.Shows("You have had this one already."), "the player is told");
        game.Answer("OK");
    }

    [Fact]
    public void A_code_brings_its_present_to_a_new_zoo_too()
    {
        game.Start(player => player.Level(6));
        Redeem();
        game.Service<IUserManager>().DeleteUser();
        game.ClickRestart();
        Redeem();

        void Redeem()
        {
            Enter("PIPSBOX");
            game.Until(() => game.Shows("That's right! A box from Pip is on its way to you."), "the player is told");
            game.Answer("OK");
            game.Popup<ExternalRewardReceivedNotification>();
            game.Answer("OK");
        }
    }

    /// <summary>
    /// The field is emptied before typing, because the letters would otherwise join a code left
    /// from an earlier attempt. Blanks and small letters are passed on as they are: " pipsbox " and
    /// "PIPSBOX" count as the same code.
    /// </summary>
    private void Enter(string code)
    {
        if (!game.Shows("Redeem")) game.Service<IBonusCodeManager>().ShowWindow();
        game.Run(0.5);
        game.Host.World.Find<BonusCodeWindow>()!.CodeField.Value = "";
        game.Click("CodeField");
        game.Player.Type(code);
        game.Click("Redeem");
    }
}
