using Halvorn.Fennic.Server.Features.Warehouse;

namespace Halvorn.Fennic.Server.Features.Enclosures;

/// <summary>An enclosure that has stood in a park before.</summary>
internal sealed record EnclosureUserProductInfo(bool Completed, string? Cells, int Extensions, int Space, string? Ground) : ProductInfo;
