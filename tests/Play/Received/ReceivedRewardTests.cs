/*
 * Puts gifts of the support into the player's record before the start and follows them to the
 * popups in which he receives them. One test clicks on a present and checks where that leads. The
 * other breaks off between two letters and checks over two more logins that nothing is lost,
 * repeated or paid twice.
 */
using Halvorn.Engine.Input;
using Halvorn.Fennic.Features.Boosters.Shop;
using Halvorn.Fennic.Features.Crafting.Parts;
using Halvorn.Fennic.Features.Warehouse;
using Halvorn.Fennic.Server;
using Halvorn.Fennic.Server.Content;
using Halvorn.Fennic.Server.Features.Support;
using Halvorn.Tests.Play.Events;

namespace Halvorn.Tests.Play.Received;

public sealed class ReceivedRewardTests : PlayTest
{
    [Theory]
    [InlineData("deco_flower_daisy", nameof(WarehouseWindow))]
    [InlineData("animal_tiger_part", nameof(ProductPartsWindow))]
    [InlineData("booster_key", nameof(BoosterWindow))]
    [InlineData("booster_premium", nameof(BoosterWindow))]
    [InlineData("animal_clownfish", null)]
    public void A_click_on_a_present_leads_to_where_it_is(string present, string? window)
    {
        game.Start(player => player.Level(30).Features("booster", "trade").With<SupportGifts.Gifts>(gifts => gifts.Pending.Add(
            new(ObjectId.New(), 0, [Entry.Parse($"AddProductAction product_id=product_{present} amount=1")]))));
        game.ClickReceived(present);
        // A null window stands for an animal that has no place in this park: he gets a message
        // instead of a window.
        if (window is null) game.Until(() => game.Shows("In another park"), "he hears in which park");
        else game.SeeWindow(window);
        game.Picture($"received-{present}");
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Who_leaves_before_he_has_read_all_letters_of_the_support_finds_the_rest_at_his_next_visit(bool killed)
    {
        game.Start(player => player.Level(30).Diamonds(1).With<SupportGifts.Gifts>(gifts => gifts.Pending.AddRange(
            [new(ObjectId.New(), 7, [], "Sorry for the trouble!"), new(ObjectId.New(), 20, [], "Thank you for your help!")])));
        game.Until(() => game.Shows("Sorry for the trouble!"), "he reads the first");
        game.Answer("OK");
        game.Until(() => game.Shows("Thank you for your help!"), "he sees the second");
        // At this point the first letter is answered and the second only seen. The batch is sent
        // before the game ends, so both ways of leaving must give the same result.
        game.SendBatch();
        if (killed) game.Kill();
        else game.Quit();

        game.Start();
        game.Until(() => game.Shows("Thank you for your help!"), "he reads the second");
        game.Player.Press(Key.Escape);
        game.Restart();
        game.Run(5);
        // 1 + 7 + 20 = 28: each letter has paid once, and no popup is left after the second was
        // closed with Escape.
        Assert.Equal((28, null), (game.Diamonds, TestGame.FrontPopup));
    }
}
