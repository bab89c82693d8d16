using Halvorn.Core.Service;
using Halvorn.Fennic.Input.Construction;

namespace Halvorn.Fennic.Features.Enclosures.Views;

/// <summary>One of the colours that are born more often during an event. One that is no product is hidden.</summary>
public class BoostedVariantViewmodel : BoostedAnimalViewmodel
{
    public void SetData(BoostedVariantData data) => SetData(
        ServiceLocator.GetService<IConstructionManager>().GetPlanForObject($"{data.Animal.Id}", data.Variant.VariantId)?.ProductTemplate);
}
