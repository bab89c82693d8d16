/*
 * Grades products; the rehab shop counts Legendary species as exclusive.
 */
namespace Halvorn.Fennic.Server.Features.Products;

internal enum ProductRarity { Common, Rare, Epic, Legendary }
