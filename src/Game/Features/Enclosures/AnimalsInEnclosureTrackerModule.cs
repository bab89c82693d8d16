using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Features.Shop.Products;
using Halvorn.Fennic.Features.Warehouse;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Park.Factories;
using Halvorn.Fennic.Park.Simulation;
using Halvorn.Fennic.Ui.Pins;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Features.Enclosures;

/// <summary>Asks for an animal while an enclosure has none, and knows for a little while that one has come.</summary>
public class AnimalsInEnclosureTrackerModule(EnclosureContainerModule container, PinModule pinModule, IMessageBus bus, bool isOwn)
    : IGameEntityModule, ISimulationListener, IPinActionHandler
{
    private const int TicksOfNews = 3;

    private readonly PinConfig missingAnimalPin = new("missing_animal_pin", PinBaseType.GreenPin) { IconName = "icon_flat_elefant" };
    private int ticksLeft = TicksOfNews;

    public virtual GameEntity Owner { get; set; } = null!;

    /// <summary>Visitors flock to a newcomer, and to a new enclosure.</summary>
    public bool HasNewAnimal => ticksLeft > 0;

    public void AddedAnimal()
    {
        ticksLeft = TicksOfNews;
        pinModule.HidePin(missingAnimalPin);
    }

    public virtual void AdvanceSimulation(ParkState state) { }

    public virtual void UpdateSimulation()
    {
        if (isOwn) UpdatePins();
        if (HasNewAnimal) ticksLeft--;
    }

    /// <summary>A building site has a pin of its own, which this one would push away.</summary>
    public void UpdatePins() => pinModule.SetPin(missingAnimalPin, !container.ContainsAnimals && !container.DataProvider.UnderConstruction);

    /// <summary>Leads to an animal that the player has already, or else to those that he can buy.</summary>
    public virtual void CommitPinAction(PinConfig config)
    {
        if (config != missingAnimalPin) return;

        if (ServiceLocator.GetService<IProductManager>().GetWarehouse().GetProducts().FirstOrDefault(CouldMoveIn) is { } animal)
        {
            bus.Publish(new Navigate(
                this, typeof(WarehouseWindow), mode: WindowMode.ShowAdvisor,
                windowAction: new WarehouseWindowAction { SearchId = animal.ProductId }));
        }
        else ServiceLocator.GetService<IShopManager>().OpenShop(new([ShopCategoryUtil.GetCategory(container.Template.Type)]));
    }

    private bool CouldMoveIn(IUserProduct stack) => stack is { Count: > 0, ProductTemplate: { } product }
        && product.GetExtensionData<IConstructionPlan>() is { Category: ConstructionCategory.Animal } plan
        && ServiceLocator.GetService<IFactoryManager>().GetTemplateByPlan(plan) is VOAnimalTemplate species
        && (species.AllowedEnclosureType == container.Template.Type || container.Template.Type == EnclosureType.Rehab)
        && product.GetExtensionData<ProductShopInfo>() is not null && !product.Categories.Contains(ProductCategory.Convertible);
}
