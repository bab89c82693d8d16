/*
 * Lets a contract from the warehouse start a hire, or tells the player what stands in the way.
 * HandleEffect does nothing outside the player's own park. It looks for a free slot first and for
 * a staff house second, and the first case that fits decides between the hiring message and a
 * popup with buttons. It neither places the team nor removes the product itself.
 */
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Features.Buildings;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Features.Employees.Hiring;

/// <summary>A contract in the warehouse, by which a team is hired for nothing.</summary>
public sealed class SpecialProductEmployee(string employeeTeamId, int hireDuration) : IProductTemplateExtension, ISpecialProductInfo
{
    /// <summary>
    /// HandleEffect reads its id, so this must be set before.
    /// </summary>
    public IProductTemplate ProductTemplate { get; set; } = null!;

    /// <summary>The template of the team.</summary>
    public string EmployeeTeamId => employeeTeamId;

    /// <summary>In days.</summary>
    public int HireDuration => hireDuration;

    public void HandleEffect()
    {
        if (!ServiceLocator.GetService<IInstanceManager>().IsOwn) return;

        var manager = ServiceLocator.GetService<IEmployeeManager>();
        if (manager.GetFreeEmployeeSlot() is { } slot)
        {
            // The product goes along with a null price, so that the contract pays. Without a
            // template for the team nothing is published.
            var contract = ServiceLocator.GetService<IProductManager>().GetWarehouse().GetProduct($"{ProductTemplate.Id}");
            if (manager.TeamTemplates.GetTemplate(employeeTeamId) is { } team)
                Bus.Publish(new HireEmployeeMessage(this, slot, team, price: null, hireDuration, contract));
        }
        else if (manager.EmployeeBuildingInstance is { } house)
            Tell(house.GetModule<BuildingDataProvider>() is { UnderConstruction: true } ? "unfinished_employee_building" : "no_free_employee_slot",
                new(Loca.Get("goto_employee_window"), _ => manager.ShowEmployeeWindow()), Ok());
        else Tell("missing_employee_building", new NotificationButton(Loca.Get("button_to_shop"), static _ => ShowStaffHouse()));
    }

    private static NotificationButton Ok() => new(Loca.Get("alert_button_ok"), null);

    /// <summary>
    /// Keeps the items with _employees in their id, so the shop is opened for those alone.
    /// </summary>
    private static void ShowStaffHouse() => ServiceLocator.GetService<IShopManager>()
        .OpenShop(new(filter: static items => items.Where(static item => $"{item.Id}".Contains("_employees"))));

    /// <summary>
    /// Text and title share the stem of a key: no_free_employee_slot gives
    /// no_free_employee_slot_text and no_free_employee_slot_title.
    /// </summary>
    private void Tell(string keys, params NotificationButton[] buttons) => Bus.Show(
        new ShowTextMessage(this, Loca.Get($"{keys}_text"), Loca.Get($"{keys}_title"), Icons.ATTENTION, buttons));

    private static IMessageBus Bus => ServiceLocator.GetService<IMessageBus>();
}
