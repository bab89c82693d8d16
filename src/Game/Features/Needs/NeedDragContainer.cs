using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Rules.Needs;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Features.Needs;

/// <summary>Something on the panel of a need that the player drags to the animals: food, a pill, a plaster.</summary>
public class NeedDragContainer : ViewModelBehavior
{
    public PriceDisplayConfig PriceDisplay = null!;

    public EnclosureDataProvider? Enclosure { get; set; }
    public AnimalDataProvider? Animal { get; set; }
    public PriceOptionType PriceOption { get; set; }
}
