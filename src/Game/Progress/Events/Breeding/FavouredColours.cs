using Halvorn.Fennic.Economy.Modifiers;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Items.Locks;
using Halvorn.Fennic.Input.Construction;

namespace Halvorn.Fennic.Progress.Events.Breeding;

/// <summary>The colours that turn up more often as long as an event for breeders runs.</summary>
internal sealed class FavouredColours : IProductSource
{
    public bool Offers(IProductTemplate product) =>
        product.GetExtensionData<IConstructionPlan>() is { VariantId: { Length: > 0 } colour } && ModifierProvider.Current.Offers(colour);
}
