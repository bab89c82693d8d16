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
        if (window is null) game.Until(() => game.Shows("In another park"), "he hears in which park");
        else game.SeeWindow(window);
        game.Picture($"received-{present}");
    }
}
