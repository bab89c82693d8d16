using Halvorn.Core.Messages;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Features.Items;

namespace Halvorn.Fennic.Features.Employees.Hiring;

/// <summary>The player has chosen a team and a contract for a place in the staff house.</summary>
/// <param name="price">None if a contract from the warehouse pays for it.</param>
/// <param name="product">That contract.</param>
public sealed class HireEmployeeMessage(
    object sender, VOEmployeeSlot employeeSlot, VOEmployeeTeamTemplate employeeTeamTemplate, VOPrice? price, int days,
    IUserProduct? product = null) : MessageBase(sender)
{
    public VOEmployeeSlot EmployeeSlot => employeeSlot;
    public VOEmployeeTeamTemplate EmployeeTeamTemplate => employeeTeamTemplate;
    public VOPrice? Price => price;
    public int Days => days;
    public IUserProduct? Product => product;
}
