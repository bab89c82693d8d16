namespace Halvorn.Fennic.Server.Features.Economy;

/// <summary>Some pieces of a product from the warehouse.</summary>
internal sealed record ProductPrice(string ProductId, long Amount) : Price;
