namespace Halvorn.Fennic.Features.Enclosures.Objects;

/// <summary>What an object in an enclosure is good for.</summary>
public enum EnclosureObjectType
{
    Drinking = 0,
    Feeding = 1,
    Toy = 2,
    Lair = 3,
}
