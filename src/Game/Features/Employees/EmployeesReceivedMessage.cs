using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Features.Employees;

/// <summary>The teams of the park are known.</summary>
public sealed class EmployeesReceivedMessage(object sender, IReadOnlyList<IEmployee> employees) : MessageBase(sender)
{
    public IReadOnlyList<IEmployee> Employees => employees;
}
