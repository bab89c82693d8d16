/*
 * Tells which shop a purchase is meant for; BuyItem accepts only Product.
 */
namespace Halvorn.Fennic.Server.Features.Products;

internal enum ShopType { Event, Product, Guild }
