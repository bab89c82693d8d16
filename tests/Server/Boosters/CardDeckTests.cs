/*
 * Draws each booster pack at three levels and holds the cards to what the pack promises, then
 * checks that the products boosted for a pack can lie in that pack at all.
 */
using Halvorn.Fennic.Rules.Items;
using Halvorn.Fennic.Server.Content;
using Halvorn.Fennic.Server.Features.Boosters;
using Halvorn.Fennic.Server.Features.Items;

namespace Halvorn.Tests.Server.Boosters;

public sealed class CardDeckTests : TestServer
{
    [Theory]
    [InlineData("booster_friend", 0), InlineData("booster_ingame", 1), InlineData("booster_premium", 2), InlineData("booster_legendary", 3)]
    public void Each_pack_holds_what_it_promises(string template, int rare)
    {
        foreach (var level in new[] { 9, 25, 60 })
        {
            var cards = Feature<CardDeck>().Draw(new BoosterPack("", template, level), Time.GetUtcNow())
                .ConvertAll(card => Feature<Catalogue>()[card.ProductId]);
            Assert.Equal(6, cards.Count);
            Assert.All(cards, card => Assert.Contains(template, card.InBooster!));
            // The number of rare cards is a minimum: a premium pack needs two of Rare or above
            // among its six, and more of them pass as well.
            Assert.True(cards.Count(card => card.Rarity >= ProductRarity.Rare) >= rare);
        }
    }

    [Fact]
    public void What_is_likelier_lies_in_its_pack_at_all() =>
        Assert.All(Feature<Tables>().Read<Boosted>("boosted_items"), row =>
            Assert.All(row.Products, product => Assert.Contains(row.Booster, Feature<Catalogue>()[product].InBooster!)));

    public sealed record Boosted(string Booster, IReadOnlyList<string> Products);
}
