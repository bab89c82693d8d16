using Halvorn.Fennic.Input.Construction;

namespace Halvorn.Fennic.Features.Warehouse;

/// <summary>Dragging a product out of the shop, which feels the same as out of the warehouse.</summary>
/// <param name="constructionControl">Buys the product when it is set down.</param>
public class DragProductControl(EntityConstructionControl constructionControl) : DragWarehouseControl(constructionControl);
