/*
 * Hires a team against a contract from the warehouse instead of a price. HiredTeam does the
 * placing, then one piece of the product is removed as used, and then the change is published. The
 * transfer data names the product beside the team.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.Features.Buildings;
using Halvorn.Fennic.Features.Items;

namespace Halvorn.Fennic.Features.Employees.Hiring;

/// <summary>The player hires a team with a contract from his warehouse.</summary>
public sealed class HireFreeEmployeeCommand(
    VOBuilding house, VOEmployeeSlot slot, VOEmployeeTeamTemplate template, IUserProduct product) : AbstractCommand
{
    /// <summary>
    /// The product must carry SpecialProductEmployee data, since its HireDuration gives the days;
    /// without it the constructor throws.
    /// </summary>
    private readonly HiredTeam team = new(
        house, slot, template, product.ProductTemplate.GetExtensionData<SpecialProductEmployee>()!.HireDuration);

    public override string CommandName => "hireFreeEmployee";

    protected override void ExecuteCommand()
    {
        team.Hire(this);
        ServiceLocator.GetService<IProductManager>().GetWarehouse().RemoveProductById(product.Id, 1, used: true);
        Bus.Publish(new EmployeesChangedMessage(this));
    }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        team.AddTransferData(data);
        data.Add("user_product_id", product.Id);
    }
}
