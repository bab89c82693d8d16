/*
 * Tests the warehouse of a running game through its manager, without opening the window. One test
 * adds and removes pieces and watches which stack they land in and how the experience count
 * follows. The other sets marks, restarts the game with a product it doesn't know, and looks at
 * what is left.
 */
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Server.Features.Warehouse;

namespace Halvorn.Tests.Play.Warehouse;

/// <summary>How the warehouse keeps its stacks.</summary>
public sealed class StockTests : PlayTest
{
    private const string Oak = "product_deco_tree_oak", Lion = "product_animal_lion", Fish = "product_animal_clownfish";

    [Fact]
    public void Pieces_share_a_stack_only_if_nothing_tells_them_apart_and_the_experience_goes_with_those_that_are_used()
    {
        game.Start();
        game.NeedNotAgree("the warehouse is changed without a command");
        var stock = game.Stock;
        // The counts run 1, 4, 3, 0. The experience count starts at 0, because the first piece is
        // added without it, rises to 3, stays there when a piece leaves unused and falls to 0 when
        // three are used.
        var oaks = stock.AddProduct(Oak, 1, increaseXpCount: false);
        Assert.Same(oaks, stock.AddProduct(Oak, 3, increaseXpCount: true));
        stock.RemoveProduct(Oak, 1, used: false);
        Assert.Equal((3, 3, false), (oaks.Count, oaks.XpCount, oaks.IsNew));
        stock.RemoveProduct(Oak, 3, used: true);
        Assert.Equal((0, 0), (stock.GetProduct(Oak)!.Count, oaks.XpCount));

        // Health doesn't split a stack of healed animals: 90 and 100 end up together. Shininess
        // does, and so does being still a patient.
        var healed = Add(new() { IsRehab = true, IsHealed = true, Health = 90 });
        Assert.Same(healed, Add(new() { IsRehab = true, IsHealed = true, Health = 100 }));
        Assert.NotSame(Add(new() { Level = 2 }), Add(new() { Level = 2, IsShiny = true }));
        var patient = Add(new() { IsRehab = true, Health = 90 });
        Assert.NotSame(healed, patient);
        // Two healed, two of level 2 and one patient make 5 lions. Asking with null info counts
        // those without any info, and there are none.
        Assert.Equal((5, 0), (stock.GetProductCount(Lion), stock.GetProductCount(Lion, info: null)));
        Assert.Equal((true, false), (stock.GetProducts().Contains(healed), stock.GetProducts().Contains(patient)));
        Assert.Throws<InvalidOperationException>(() => stock.RemoveProduct(Lion, 1, used: true));
        stock.RemoveProductById(healed.Id, 2, used: false);
        Assert.Null(stock.GetProductById(healed.Id));

        IUserProduct Add(AnimalUserProductInfo info) => stock.AddProduct(Lion, 1, increaseXpCount: false, info);
    }

    [Fact]
    public void The_marks_of_other_parks_outlast_a_restart_and_an_unknown_product_costs_nothing_else()
    {
        game.Start(player => player.Level(2).Stock(Oak).Stock(Fish));
        game.Stock.ToggleNew(game.Stock.GetProduct(Fish)!, true);
        game.Stock.ToggleNew(game.Stock.GetProduct(Oak)!, true);
        // The unknown product is put into the stored data before the game loads it again, so
        // loading has to get past it.
        game.Restart(player => player.With<Stock>(stock => stock.Add("product_of_tomorrow", 1, default)));
        game.NeedNotAgree("the game doesn't know one of the products");
        Assert.Equal([Oak, Fish], game.Stock.GetProductsUnfiltered().Where(stack => stack.IsNew).Select(stack => stack.ProductId));
        Assert.Equal(0, game.Stock.GetProductCount("product_of_tomorrow"));
    }
}
