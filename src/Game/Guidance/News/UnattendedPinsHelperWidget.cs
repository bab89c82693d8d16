/*
 * Finds something in the player's own park that needs attention, and moves the view there. Each
 * button hands MoveTo the first match that First or Own finds, in the order in which the entity
 * manager lists them, not the nearest one. Where two kinds are searched, the second is asked only
 * if the first has nothing.
 */
using Halvorn.Core.Entities;
using Halvorn.Engine.Layout;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Buildings;
using Halvorn.Fennic.Features.Decorations.Watering;
using Halvorn.Fennic.Features.Employees;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Features.Enclosures.Objects;
using Halvorn.Fennic.Features.Waste.Bins;
using Halvorn.Fennic.Input.ContextMenus;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Rendering.Cameras;
using Halvorn.Fennic.Ui.Kit;
using static Halvorn.Fennic.Park.Objects.GameEntityTypeZaz;

namespace Halvorn.Fennic.Guidance.News;

/// <summary>Five buttons, each of which takes the player to the first place in his park that waits for him.</summary>
public class UnattendedPinsHelperWidget : ViewModelBehavior
{
    /// <summary>A till is worth the way when one of so many parts is full.</summary>
    private const int TillParts = 5;

    [Operation]
    public void MoveToActiveNeed() => MoveTo(
        First<EnclosureDataProvider>(ENCLOSURES, static enclosure => enclosure.HasActiveNeed)
        // In the Animal Hospital, each patient has needs of its own.
        ?? First<AnimalDataProvider>(ANIMALS, static patient => patient.HasOpenNeed));

    /// <summary>
    /// Enclosure objects with experience go before employees.
    /// </summary>
    [Operation]
    public void MoveToXpPin() => MoveTo(
        First<EnclosureObjectChargeModule>(ENCLOSURE_OBJECTS, static thing => thing.Xp > 0)
        ?? First<EmployeeDataProvider>(EMPLOYEES, static employee => employee.Data.Xp > 0));

    [Operation]
    public void MoveToPlant() => MoveTo(First<DecorationWaterModule>(DECORATIONS, static plant => plant.NeedsWater));

    /// <summary>
    /// Waste itself goes before bins, and any amount in a bin is enough.
    /// </summary>
    [Operation]
    public void MoveToWaste() =>
        MoveTo(Own(WASTE).FirstOrDefault() ?? First<WasteBinModule>(BUILDINGS, static bin => bin.CurrentWaste > 0));

    /// <summary>
    /// Only stores with StoreInfo count. With a MoneyCap of 500, a till qualifies from 500 / 5 =
    /// 100 on.
    /// </summary>
    [Operation]
    public void MoveToFullShop() => MoveTo(First<BuildingDataProvider>(
        BUILDINGS, static building => building.Template.BuildingType == BuildingType.STORE && building.Data.StoreInfo is { } till
            && till.Money >= till.MoneyCap / TillParts));

    private IEnumerable<GameEntity> Own(GameEntityType kind) =>
        Services.GetService<IInstanceManager>().Own.EntityManager.GetEntitiesOfType(kind);

    /// <summary>
    /// An entity matches if at least one of its modules of this type waits; those without such a
    /// module are passed over.
    /// </summary>
    private GameEntity? First<TModule>(GameEntityType kind, Func<TModule, bool> waits) where TModule : class =>
        Own(kind).FirstOrDefault(thing => thing.GetModules<TModule>().Any(waits));

    private void MoveTo(GameEntity? target)
    {
        // With nothing to go to, the context menu stays open and the view stays where it is.
        if (target is null) return;
        Bus.Publish(new HideContextMenuMessage(this));
        Bus.Publish(new FocusMessage(target.Spatial.Cell, this));
    }
}
