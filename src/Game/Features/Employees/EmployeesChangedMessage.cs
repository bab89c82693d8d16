using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Features.Employees;

/// <summary>Somebody has been hired or dismissed, or a contract has changed.</summary>
public sealed class EmployeesChangedMessage(object sender) : MessageBase(sender);
