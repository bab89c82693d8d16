namespace Halvorn.Fennic.Server.Features.Items;

/// <summary>A team that works free of charge for some days.</summary>
internal sealed record EmployeeInfo(string EmployeeTeamId, int HireDuration);
