/*
 * Checks when a warehouse stack accepts another piece and what becomes of the money in a store's
 * till on merging. One test names a stack by its id and expects a piece that differs too much to
 * be refused, while the other names none and expects two stores to share a stack. Both build a
 * fresh stock per case, and their stores come from one helper.
 */
using Halvorn.Fennic.Server;
using Halvorn.Fennic.Server.Features.Animals;
using Halvorn.Fennic.Server.Features.Buildings;
using Halvorn.Fennic.Server.Features.Enclosures;
using Halvorn.Fennic.Server.Features.Warehouse;

namespace Halvorn.Tests.Server.Warehouse;

public sealed class StockTests
{
    private static readonly DateTimeOffset Now = new(2026, 3, 2, 8, 0, 0, TimeSpan.Zero);

    /// <summary>
    /// Attribute arguments must be constants, so the cases pass these keys and the test looks the
    /// objects up. A key misspelt in a case throws at the lookup.
    /// </summary>
    private static readonly Dictionary<string, ProductInfo?> Things = new()
    {
        ["plain"] = null,
        ["store"] = Store(stage: 1, money: 30, Now),
        ["store, upgraded earlier, a coin short"] = Store(stage: 1, money: 29, Now.AddDays(-1)),
        ["store with an empty till"] = Store(stage: 1, money: 0, Now),
        ["store of a lower stage"] = Store(stage: 0, money: 30, Now),
        ["baby"] = new AnimalUserProductInfo { IsBaby = true, AdultTimeLeft = 1 },
        ["baby, a second younger"] = new AnimalUserProductInfo { IsBaby = true, AdultTimeLeft = 2 },
        ["baby, an hour younger"] = new AnimalUserProductInfo { IsBaby = true, AdultTimeLeft = 3601 },
        ["baby, never placed"] = new AnimalUserProductInfo { IsBaby = true },
        ["baby, shiny"] = new AnimalUserProductInfo { IsBaby = true, AdultTimeLeft = 1, IsShiny = true },
        ["shelter"] = new EnclosureObjectUserProductInfo(0, []),
        ["shelter, being upgraded"] = new EnclosureObjectUserProductInfo(0, [new() { UpgradeId = "first" }]),
    };

    /// <summary>
    /// Small differences pass: 30 against 29 coins, or 1 against 2 in AdultTimeLeft. An empty till,
    /// 3601 or an unset time is refused.
    /// </summary>
    [Theory]
    [InlineData("store", "store, upgraded earlier, a coin short", true), InlineData("baby", "baby, a second younger", true)]
    [InlineData("store", "store with an empty till", false), InlineData("store", "store of a lower stage", false)]
    [InlineData("baby", "baby, an hour younger", false), InlineData("baby", "baby, never placed", false)]
    [InlineData("baby, shiny", "baby", false), InlineData("shelter, being upgraded", "shelter", false)]
    [InlineData("store", "plain", false), InlineData("plain", "store", false)]
    public void A_stack_that_the_client_names_takes_only_what_is_like_its_pieces(string stored, string coming, bool taken)
    {
        var stock = new Stock();
        var stack = stock.Add("product", 1, Now, info: Things[stored]);

        var refusal = Record.Exception(() => stock.Add("product", 1, Now, info: Things[coming], id: stack.Id));

        // A refused piece must leave the count at 1, and an exception of another type fails that
        // case.
        Assert.Equal((taken ? 2 : 1, !taken), (stack.Count, refusal is Refusal));
    }

    /// <summary>
    /// Both orders are tried, so the debt must survive whether it arrives first or second.
    /// </summary>
    [Theory]
    [InlineData(0, -2), InlineData(-2, 0)]
    public void What_was_taken_too_much_out_of_a_till_is_still_owed_in_a_stack(double first, double second)
    {
        var stock = new Stock();
        foreach (var money in new[] { first, second }) stock.Add("product", 1, Now, info: Store(stage: 1, money, Now));
        // Single also fails if the two stores ended up in separate stacks.
        Assert.Equal(-2, ((BuildingUserProductInfo)Assert.Single(stock.Stacks).Info!).StoreInfo!.Money);
    }

    /// <summary>
    /// Stage 0 has null upgrades; any other stage gets one finished upgrade.
    /// </summary>
    private static BuildingUserProductInfo Store(int stage, double money, DateTimeOffset upgraded) => new()
    {
        UpgradeStage = stage,
        Upgrades = stage == 0 ? null : [new() { UpgradeId = "first", Finished = true, CompletionTime = upgraded }],
        StoreInfo = new() { Money = money, MoneyCap = 70 },
    };
}
