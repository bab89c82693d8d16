/*
 * Turns what a player has in stock into something else. Both commands that join parts look up the
 * stack and its recipe with PartsIn and end in Convert, which swaps the parts for the result and
 * raises a statistic. Milling pays dust for whole pieces, and consuming grants the effects that
 * the catalogue lists for a product. Each command checks the stack, the recipe or the effects
 * first and refuses before it changes anything.
 */
using System.Text.Json;
using Halvorn.Fennic.Rules.Crafting;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.Statistics;
using Halvorn.Fennic.Server.Features.Actions;
using Halvorn.Fennic.Server.Features.Economy;
using Halvorn.Fennic.Server.Features.Items;
using Halvorn.Fennic.Server.Features.Modifiers;
using Halvorn.Fennic.Server.Features.Statistics;
using Halvorn.Fennic.Server.Features.Warehouse;

namespace Halvorn.Fennic.Server.Features.Crafting;

/// <summary>Puts parts together, mills them into dust, and uses up what is made to be used up.</summary>
internal sealed class Workbench(Catalogue catalogue, Payments payments, PlayerModifiers modifiers, Rewards rewards) : IFeature
{
    /// <param name="productId">The stack of the parts.</param>
    /// <param name="amount">How many wholes.</param>
    /// <param name="userProductId">The stack that takes them.</param>
    [Command]
    public void ConvertProduct(Player player, string productId, int amount, string userProductId)
    {
        var (stack, recipe) = PartsIn(player, productId);
        if (!new PartSet(stack.Count, recipe.RequiredAmount).Makes(amount)) throw new Refusal("There are not enough parts.");

        // A recipe that needs 5 parts and gives 2 pieces, asked for 3 wholes, takes 15 parts and
        // adds 6 pieces.
        Convert(player, stack, recipe.RequiredAmount * amount, recipe.Result, recipe.ResultAmount * amount, userProductId);
    }

    /// <param name="productId">The stack of the parts.</param>
    /// <param name="userProductId">The stack that takes the whole.</param>
    [Command]
    public void CompleteConvertible(Player player, string productId, string userProductId, Price pricePayed)
    {
        var (stack, recipe) = PartsIn(player, productId);
        // DustToComplete gives null when dust can't complete this count, and that is refused just
        // like a product without crafting info.
        if (catalogue[stack.ProductId].CraftingInfo is not { } crafting
            || new PartSet(stack.Count, recipe.RequiredAmount).DustToComplete(crafting.RequiredDust) is not { } dust)
            throw new Refusal($"{stack.ProductId} can't be completed.");

        // The player's PartCompletion modifier lowers the dust price before it is held against the
        // price the client names. Payment comes before the conversion, so a refused payment leaves
        // the parts where they are.
        payments.TakeAgreed(player, new BalancePrice(dust, Currency.Dust).Less(modifiers.For(player).PartCompletion), pricePayed);
        // The whole stack goes and exactly one result is made, whatever ResultAmount the recipe
        // has.
        Convert(player, stack, stack.Count, recipe.Result, 1, userProductId);
    }

    [Command]
    public void MillCraftable(Player player, string productId, int amount)
    {
        var stock = player.Get<Stock>();
        // Here productId names a product, not a stack as in the commands for parts. An amount
        // below 1 has to be refused, since it would make the dust below zero or nothing.
        if (catalogue[productId].CraftingInfo is not { IsCraftable: true } crafting || amount < 1
            || stock.Plain(productId) is not { } stack)
            throw new Refusal($"{productId} can't be milled.");

        stock.Take(stack.Id, amount, used: false);
        // The modifier works on the gain of one piece, and the outcome is multiplied: 12 dust for
        // each of 3 pieces pays 36.
        var dust = modifiers.For(player).Dust(crafting.DustGain) * amount;
        payments.Give(player, dust, Currency.Dust);
        player.Get<PlayerStatistics>().Raise(Tallies.DustCollected(dust));
    }

    [Command]
    public void ConsumeProduct(Player player, string productId, JsonElement actionParams)
    {
        // Checked before Use, so that a product without effects isn't lost from the stock.
        if (catalogue[productId].ConsumableEffects is not { } effects) throw new Refusal($"{productId} can't be used up.");

        player.Get<Stock>().Use(productId);
        rewards.Grant(player, effects, actionParams);
    }

    /// <summary>
    /// An unknown stack and a product without a recipe end in the same refusal, so callers get both
    /// values or none.
    /// </summary>
    private (Stack Stack, ConvertibleInfo Recipe) PartsIn(Player player, string stackId) =>
        player.Get<Stock>().Stacks.Find(stack => stack.Id == stackId) is { } stack
        && catalogue[stack.ProductId].ConvertibleInfo is { } recipe
            ? (stack, recipe) : throw new Refusal("These are no parts.");

    private static void Convert(Player player, Stack parts, int taken, string result, int made, string resultStack)
    {
        player.Get<Stock>().Take(parts.Id, taken, used: false);
        player.Get<Stock>().Add(result, made, player.Now, id: resultStack);
        player.Get<PlayerStatistics>().Raise(Tallies.Converted(result, made));
    }
}
