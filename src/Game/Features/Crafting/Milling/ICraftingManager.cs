namespace Halvorn.Fennic.Features.Crafting.Milling;

/// <summary>Mills products into dust.</summary>
public interface ICraftingManager
{
    /// <summary>Asks the player first.</summary>
    /// <param name="craftable">What is milled.</param>
    /// <param name="amount">The most that he may mill.</param>
    void MillCraftable(CraftableInfo craftable, int amount);
}
