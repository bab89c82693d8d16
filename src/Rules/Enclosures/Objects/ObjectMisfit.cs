namespace Halvorn.Fennic.Rules.Enclosures.Objects;

/// <summary>Why an enclosure doesn't take an object.</summary>
[Flags]
public enum ObjectMisfit
{
    None = 0,
    WrongType = 1,
    AlreadyPlaced = 2,
    WrongPlayground = 4,
    NoSuitableAnimal = 8,
    NotEnoughPlace = 16,
}
