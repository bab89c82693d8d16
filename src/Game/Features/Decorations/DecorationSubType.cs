/*
 * Numbers the subtypes explicitly; a template that names none counts as Flower, since that is
 * zero.
 */
namespace Halvorn.Fennic.Features.Decorations;

/// <summary>Under which decorations are found.</summary>
public enum DecorationSubType
{
    Flower = 0,
    Bush = 1,
    Tree = 2,
    Special = 3,
    Border = 4,
    Toilet = 5,
    Event = 6,
    Locomotive = 7,
    Fountain = 8,
    Bench = 9,
    Playground = 10,
    Lantern = 11,
    Archway = 12,
    Sign = 13,
    Emblem = 14,
}
