using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Items;

namespace Halvorn.Fennic.Features.Enclosures.Info;

/// <summary>One card in the list of an enclosure's animals. Only that of an animal has more than its type.</summary>
public sealed record EnclosureAnimalListData(
    EnclosureAnimalListType Type, VOAnimalTemplate? Template = null, VOAnimal? AnimalData = null, IProductTemplate? Product = null,
    int Popularity = 0, bool IsBaby = false);
