namespace Halvorn.Fennic.Features.Enclosures.Info;

/// <summary>What a card in the list of an enclosure's animals stands for.</summary>
public enum EnclosureAnimalListType
{
    Animal = 0,

    /// <summary>One more of the same species.</summary>
    Place = 1,
    Shop = 2,
    Extend = 3,
}
