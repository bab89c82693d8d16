namespace Halvorn.Fennic.Server.Features.Warehouse;

/// <summary>A decoration that has given its event currency already.</summary>
internal sealed record DecorationUserProductInfo(bool Empty) : ProductInfo;
