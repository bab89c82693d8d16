/*
 * Checks that game and server come to the same result when events or a premium account change
 * prices, building times and bonuses. The first tests act through the game's own services and then
 * look at the balance or at what the server has stored. The bonus test goes further: it takes the
 * server's templates through JSON into the client's bonus manager and compares both sides level by
 * level, with a small Account record standing for the player's premium level.
 */
using Halvorn.Fennic.App.Json;
using Halvorn.Fennic.Economy.Modifiers;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Park.Commands;
using Halvorn.Fennic.Park.Kinds;
using Halvorn.Fennic.Progress.PremiumAccount;
using Halvorn.Fennic.Rules.Modifiers;
using Halvorn.Fennic.Server.Features.Parks;
using Halvorn.Fennic.Server.Features.PremiumAccount;
using Halvorn.Fennic.Server.Json;
using Halvorn.Tests.Play.Events;
using Halvorn.Tests.Play.Placing;
using Halvorn.Tests.Play.PremiumAccount;
using Microsoft.Extensions.DependencyInjection;

namespace Halvorn.Tests.Play.Economy;

/// <summary>The features follow events and accounts without knowing of them.</summary>
public sealed class ModifierTests : PlayTest
{
    private const string Valley = "park_zaz_second";

    private IPremiumAccountBonusManager Bonuses => game.Service<IPremiumAccountBonusManager>();

    /// <summary>
    /// The price is also the player's whole balance, so the purchase must leave exactly 0. In the
    /// sale 80 percent of 6300 is charged, which is 5040.
    /// </summary>
    [Theory]
    [InlineData(false, 6300), InlineData(true, 5040)]
    public void Both_sides_take_the_same_price_for_a_park(bool sale, long price)
    {
        game.Start(player => player.Level(20).Coins(price).With<OwnParks>(own => own.Available.Add(Valley)));
        // The discount bound to "terra" must not touch this park. If its 10 were applied in the
        // same way, the price would be 630 and coins would be left over.
        if (sale) game.RunEvent(new Discount(DiscountKind.ParkUnlock, 10, "terra"), new Discount(DiscountKind.ParkUnlock, 80));
        game.Click(32, 32);
        var park = game.Service<IAllParksManager>().ParkTemplates.Single(park => park.Id == Valley);
        Assert.True(game.Service<IPaymentManager>().ExecuteRequest(new BuyParkRequest(park)));
        game.Agree();
        Assert.Equal(0, game.Coins);
        Assert.Contains(Valley, game.OnServer(player => player.Get<OwnParks>().Unlocked));
    }

    [Fact]
    public void Both_sides_lower_the_prices_of_a_shop_category()
    {
        game.Start(player => player.Level(20).Coins(10_000));
        var shop = game.Service<IShopManager>();
        var daisy = shop.GetItem("product_deco_flower_daisy")!;
        // Read before the event starts, since the price of the item is lowered afterwards.
        var usual = daisy.Price!.Amount;
        game.RunEvent(new Discount(DiscountKind.ShopCategory, 10, "tree"), new Discount(DiscountKind.ShopCategory, 50, "flower"));
        shop.BuyItem(daisy, 3);
        game.Agree();
        // Each daisy is halved by itself and then counted three times. The discount of 10 for
        // "tree" has no part in it.
        Assert.Equal(10_000 - 3 * (usual / 2), game.Coins);
    }

    /// <summary>
    /// The same building takes 120 seconds at account level 2 but 72 at level 14, which is 40
    /// percent less.
    /// </summary>
    [Theory]
    [InlineData("building_employees", 2, 120), InlineData("building_employees", 14, 72), InlineData("building_store_ice_small", 14, 60)]
    public void Both_sides_finish_a_building_at_the_same_second(string building, int accountLevel, int seconds)
    {
        game.Start(player => player.Level(20).Stock(building).Premium(accountLevel, "pma_tier_platinum", TimeSpan.FromDays(1)));
        var site = game.Build(building, 28, 28).GetModule<EntityConstructionModule>()!;
        // Up to four seconds may have run off between the start of the building and this reading.
        Assert.InRange(site.RemainingSeconds, seconds - 4, seconds);
        // The server can only be asked for the building once the client's pending commands have
        // reached it.
        game.SendBatch();
        var stored = game.OnServer(player => player.Park.Buildings.Single(each => each.TemplateId == building).CompletionTime);
        Assert.Equal(site.CompletionTime!.ToLong(), stored!.Value.ToUnixTimeSeconds());
    }

    /// <summary>
    /// The number is the breeding bonus in percent for "grass" at level 20, which depends on the
    /// park the player is in.
    /// </summary>
    [Theory]
    [InlineData("park_main", 15), InlineData("park_terra", 0)]
    public void Both_sides_pick_the_same_bonuses_at_every_level(string park, int onMeadows)
    {
        game.Start(player => player.Level(30).Park(park));
        if (park != "park_main") game.Go(park);
        Assert.Empty(Bonuses.GetActiveBoni());
        for (var level = 0; level <= 20; level++)
        {
            Bonuses.SetTemplates(BonusTemplates(), new Account(level));
            // Compares two sequences, so the order of the bonuses has to match too, and bonuses of
            // other types on the client are left out.
            Assert.Equal(
                OnServer<PremiumTemplates>().BonusesAt(level, OnServer<ParkTemplates>()[park]),
                Bonuses.GetActiveBoniOfType<IPremiumAccountBonus>().Select(bonus => bonus.Modifier).OfType<PremiumBonus>());
        }
        // The loop has ended with level 20 in place, so these are the percentages of that level.
        Assert.Equal(30, ModifierProvider.Current.Percent(Perk.TicketOfficeMoney));
        Assert.Equal(onMeadows, ModifierProvider.Current.Percent(Perk.BreedingChance, "grass"));
        // A name that still contains "pma_" would be a text key that was never translated.
        Assert.DoesNotContain(Bonuses.GetActiveBoni(), bonus => bonus.DisplayNameAndAmount.Contains("pma_"));

        // The level stays at 20 and only the account is switched off, so the drop from 30 to 0
        // comes from that flag alone.
        Bonuses.SetTemplates(BonusTemplates(), new Account(20, IsAccountEnabled: false));
        Assert.Equal(0, ModifierProvider.Current.Percent(Perk.TicketOfficeMoney));
    }

    /// <summary>
    /// The server's answer is written out as JSON and read back with the client's converter, so the
    /// client works with what would reach it and not with a copy made for the test.
    /// </summary>
    private List<VOPremiumAccountBonusTemplate> BonusTemplates() => new ClientJsonConverter()
        .DeserializeObject<List<VOPremiumAccountBonusTemplate>>(
            Wire.Element(OnServer<PremiumTemplates>().GetPremiumAccountTemplates()).GetProperty("bonus_templates").GetRawText())!;

    private T OnServer<T>() where T : class => game.Server.Services.GetRequiredService<T>();

    /// <summary>
    /// Reports its level as the highest of whatever tier is asked for, so that no tier caps the
    /// level under test.
    /// </summary>
    private sealed record Account(int CurrentLevel, bool IsAccountEnabled = true) : IPremiumStanding
    {
        public int GetActiveLevel() => CurrentLevel;

        public int GetMaxLevelOfTier(string tierId) => CurrentLevel;
    }
}
