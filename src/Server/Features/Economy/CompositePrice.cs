namespace Halvorn.Fennic.Server.Features.Economy;

/// <summary>Several prices, all of which are to be paid.</summary>
internal sealed record CompositePrice(IReadOnlyList<Price> Prices) : Price;
