namespace Halvorn.Gallery.Shop;

/// <summary>Something that the sample shop sells.</summary>
internal sealed record Product(string Name, string Effect, string Currency, int Price, int Before = 0)
{
    public bool New { get; init; }
    public bool Locked { get; init; }
    public bool SoldOut { get; init; }
}
