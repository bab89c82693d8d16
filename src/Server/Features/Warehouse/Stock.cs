using Halvorn.Fennic.Rules.Items;
using Halvorn.Fennic.Rules.Warehouse;

namespace Halvorn.Fennic.Server.Features.Warehouse;

/// <summary>Everything that a player owns and has not placed.</summary>
[Document("Stock")]
internal sealed class Stock
{
    public List<Stack> Stacks { get; set; } = [];

    public int CountOf(string product) => Stacks.Where(stack => stack.ProductId == product).Sum(stack => stack.Count);

    /// <summary>The stack of plain pieces, which also remembers what was bought and unlocked.</summary>
    public Stack? Plain(string product) => Find(product, null);

    public Stack? Find(string product, ProductInfo? info) =>
        Stacks.Find(stack => stack.ProductId == product && AreAlike(stack.Info, info));

    /// <param name="earnsExperience">Whether placing the pieces brings experience; not for what comes back from a park.</param>
    /// <param name="id">The client's name for the stack, if it may be a new one.</param>
    public Stack Add(
        string product, int count, DateTimeOffset now, bool earnsExperience = true, ProductInfo? info = null, string? id = null)
    {
        var stack = id is null ? Find(product, info) : Stacks.Find(stack => stack.Id == id);
        if (stack is null)
        {
            if (id is not null && !ObjectId.IsValid(id)) throw new Refusal($"\"{id}\" can't be the name of a stack.");
            Stacks.Add(stack = new Stack { Id = id ?? ObjectId.New(), ProductId = product, Info = info });
        }
        if (stack.ProductId != product || !AreAlike(stack.Info, info)) throw new Refusal($"That is not the stack for {product}.");
        if (info is not null) stack.Info = stack.Info!.Joined(info);
        Stacking.Add(stack, count, earnsExperience);
        stack.LastUpdated = now;
        return stack;
    }

    /// <summary>Takes pieces out to place them or to pay with them.</summary>
    public Stack Use(string product, int count = 1) => Take(Plain(product), count, used: true);

    /// <summary>Takes pieces out of the stack with this id.</summary>
    /// <param name="used">Whether they are placed or paid with; sold and converted ones leave the experience to the others.</param>
    public Stack Take(string id, int count = 1, bool used = true) => Take(Stacks.Find(stack => stack.Id == id), count, used);

    /// <summary>Takes out pieces that are sold or set free. They count as bought no longer.</summary>
    public Stack GiveUp(string product, string id, int count)
    {
        var stack = Stacks.Find(stack => stack.Id == id && stack.ProductId == product);
        if (stack is null || count < 1) throw new Refusal($"{product} can't be given up.");
        Take(stack, count, used: false);
        if (Plain(product) is { } plain) plain.BuyCount = SellPrices.BuyCountAfter(plain.BuyCount, count);
        return stack;
    }

    private Stack Take(Stack? stack, int count, bool used)
    {
        if (stack is null || stack.Count < count || count < 0) throw new Refusal("The warehouse has not got that.");
        Stacking.Take(stack, count, used);
        if (Stacking.IsGone(stack, stack.Info is not null)) Stacks.Remove(stack);
        return stack;
    }

    private static bool AreAlike(ProductInfo? one, ProductInfo? other) => one is null || other is null ? one == other : one.Matches(other);
}
