using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Rules.Animals;
using Halvorn.Fennic.Ui.Kit.Dragging;

namespace Halvorn.Fennic.Features.Breeding.Pairs;

/// <summary>The place of the father or of the mother.</summary>
public sealed class BreedingAnimalDropHandler : DropHandler<AnimalDataProvider>
{
    public Gender AllowedGender { get; set; }

    protected override bool MayDrop(AnimalDataProvider item) => item.Data.Gender == AllowedGender;
}
