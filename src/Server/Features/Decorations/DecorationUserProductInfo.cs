using Halvorn.Fennic.Server.Features.Warehouse;

namespace Halvorn.Fennic.Server.Features.Decorations;

/// <summary>A decoration that has given its event currency already.</summary>
internal sealed record DecorationUserProductInfo(bool Empty) : ProductInfo;
