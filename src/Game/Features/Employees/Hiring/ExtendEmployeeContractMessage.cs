using Halvorn.Core.Messages;
using Halvorn.Fennic.Economy.Prices;

namespace Halvorn.Fennic.Features.Employees.Hiring;

/// <summary>The player has chosen for how many more days he wants to keep a team.</summary>
public sealed class ExtendEmployeeContractMessage(object sender, VOEmployeeTeam employeeTeam, VOPrice? price, int days) : MessageBase(sender)
{
    public VOEmployeeTeam EmployeeTeam => employeeTeam;
    public VOPrice? Price => price;
    public int Days => days;
}
