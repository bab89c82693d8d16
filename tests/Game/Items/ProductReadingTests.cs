using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Rules.Items;
using Newtonsoft.Json;

namespace Halvorn.Tests.Game.Items;

/// <summary>Products and stacks as the server writes them.</summary>
public sealed class ProductReadingTests
{
    [Fact]
    public void A_template_reads_names_in_any_case_and_keeps_what_it_does_not_know()
    {
        var templates = JsonConvert.DeserializeObject<VOProductTemplate[]>("""
            [{"_id": "a", "categories": ["BOOSTER_KEY", "enclosureGround"], "rarity": "epic", "in_friend_gift": "True", "min_level": "7",
              "filter_categories": ["Flower"], "later": {"min_level": 9}},
             {"_id": "b", "filter_categories": []}]
            """)!;
        var (full, bare) = (templates[0], templates[1]);
        Assert.Equal([ProductCategory.Booster_Key, ProductCategory.EnclosureGround], full.Categories);
        Assert.Equal((ProductRarity.Epic, true, 7), (full.Rarity, full.InFriendGift, full.MinLevel));
        Assert.Equal([ShopCategory.Flower], full.FilterCategories!);
        Assert.Equal(["later"], full.ExtensionInfoToken.Properties().Select(member => member.Name));
        Assert.Null(bare.FilterCategories);
        Assert.Empty(bare.ExtensionInfoToken);
    }

    [Fact]
    public void A_stack_ends_with_its_own_object_and_takes_nothing_from_its_info()
    {
        var stacks = JsonConvert.DeserializeObject<VOUserProduct?[]>("""
            [{"_id": {"$oid": "first"}, "count": "5", "info": {"type": "AnimalUserProductInfo", "level": 4, "count": 9}, "xp_count": 2,
              "last_updated": 1700000000, "manually_unlocked": true},
             null,
             {"_id": {"$id": "second"}, "count": null, "info": null}]
            """)!;
        var (first, second) = (stacks[0]!, stacks[2]!);
        Assert.Equal(("first", 5, 2, true), (first.Id.Value, first.Count, first.XpCount, first.ManuallyUnlocked));
        Assert.Equal((4, 1700000000), (Assert.IsType<AnimalUserProductInfo>(first.Info).Level, first.LastUpdated!.ToLong()));
        Assert.Null(stacks[1]);
        Assert.Equal(("second", 0, null), (second.Id.Value, second.Count, second.Info));
        Assert.Throws<InvalidOperationException>(() => first.SetInfo(new AnimalUserProductInfo()));
    }

    [Theory]
    [InlineData(0, 25)]
    [InlineData(1, 25)]
    [InlineData(2, 27)]
    [InlineData(4, 33)]
    public void An_animal_brings_more_with_each_level_and_a_half_goes_to_the_even_coin(int level, long coins) =>
        Assert.Equal(coins, SellPrices.OfAnimal(25, level, percentPerLevel: 10));
}
