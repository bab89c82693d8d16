namespace Halvorn.Fennic.Server.Features.Employees;

/// <summary>The client's names for a team that is new, and for its members. Without them, one that is there goes on.</summary>
internal sealed record Newcomers(string? ForcedTeamId = null, string[]? ForcedEmployeeIds = null);
