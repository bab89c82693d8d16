using Halvorn.Core.Entities;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Input.Construction;

namespace Halvorn.Fennic.Features.Animals.Placing;

/// <summary>Places one animal, which looks in the player's hand as it will in its enclosure.</summary>
public class AnimalConstructionControl(IProductTemplate product, bool buyItem, IUserProduct? userProduct)
    : EntityConstructionControl(product, buyItem, userProduct, mayContinuePlacement: false)
{
    /// <summary>Patients wait for the Animal Hospital, and only they do.</summary>
    protected override int CountInWarehouse => Stacks.Sum(static stack => stack.Count);

    private IEnumerable<IUserProduct> Stacks => Warehouse.GetProducts().Where(stack => Product.Id.Equals(stack.ProductId));

    public override GameEntity CreateEntity()
    {
        var entity = base.CreateEntity();
        entity.GetModule<AnimalDataProvider>()!.Restore(UserProduct?.Info as AnimalUserProductInfo);
        return entity;
    }

    public override void Construct(GameEntity entity) => new CreateAnimalInEnclosureCommand(
        Product, entity.GetModule<AnimalDataProvider>()!, entity.GetModule<AnimalPlacableModule>()!.GetValidContainer()!,
        UserProduct ?? Stacks.First(static stack => stack.Count > 0)).Execute();
}
