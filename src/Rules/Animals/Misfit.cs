namespace Halvorn.Fennic.Rules.Animals;

/// <summary>Why an animal can't move into an enclosure. There may be several reasons at once.</summary>
[Flags]
public enum Misfit
{
    None = 0,
    WrongType = 1,
    WrongSpecies = 2,
    TooManyRoomMates = 4,
    NotEnoughPlace = 8,
    WrongPlayground = 16,
}
