/*
 * Completes the staff house's list of slots as soon as the module is made, and later offers a menu
 * button that opens the employee window.
 */
using Halvorn.Core.Entities;
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Features.Buildings;
using Halvorn.Fennic.Input.ContextMenus;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Features.Employees;

/// <summary>Leads from the staff house to those who work there, and sees to it that it has all of its places.</summary>
public sealed class EmployeeBuildingModule : IGameEntityModule, IContextMenuProvider, IContextMenuButtonProvider
{
    private readonly BuildingDataProvider building;

    public EmployeeBuildingModule(BuildingDataProvider building)
    {
        this.building = building;
        // A missing list is stored in the building's data as well, so the slots added below end up
        // there and not in a loose list.
        var slots = building.Data.EmployeeSlots ??= [];
        // Only slots whose id is not yet stored are added, locked and with a new id. If the
        // template has a and b and the data has a, just b is added and a keeps its state.
        foreach (var template in building.Template.EmployeeSlots ?? [])
            if (!slots.Exists(slot => slot.TemplateId == template.SlotId))
                slots.Add(new() { Id = MongoId.CreateNew(), Locked = true, TemplateId = template.SlotId });
    }

    public GameEntity Owner { get; set; } = null!;
    public bool AvoidContextMenuWhenHandled => false;
    public Type ContextMenu => typeof(BuildingContextMenu);

    /// <summary>
    /// A house under construction offers no button from here.
    /// </summary>
    public IEnumerable<ContextMenuButtonConfig> GetButtonConfig() => building.UnderConstruction ? [] :
    [
        new()
        {
            Icon = Icons.ASSIGN_EMPLOYEE, ToolTip = Loca.Get("employees_window_title"),
            ClickDelegate = static _ => ServiceLocator.GetService<IEmployeeManager>().ShowEmployeeWindow(),
        },
    ];
}
