using Halvorn.Core.Entities;
using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Features.Employees;

/// <summary>A new team has come to work.</summary>
/// <param name="employeeEntity">The last of them; none if nobody has found a place in the park.</param>
public sealed class EmployeeHiredMessage(object sender, GameEntity? employeeEntity) : MessageBase(sender)
{
    public GameEntity? EmployeeEntity => employeeEntity;
}
