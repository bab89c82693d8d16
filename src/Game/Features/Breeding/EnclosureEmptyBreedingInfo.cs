using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Ui.Kit;

namespace Halvorn.Fennic.Features.Breeding;

/// <summary>Says in the window of an enclosure what its animals need before they breed.</summary>
public class EnclosureEmptyBreedingInfo : ViewModelBehavior
{
    public Text Advice = null!;

    public EnclosureDataProvider? Enclosure
    {
        get;
        set
        {
            field = value;
            Advice.Content = Loca.Get(
                BaseParkManager.InRehab ? "enclosure_breeding_advice_rehab" : "enclosure_breeding_advice");
        }
    }
}
