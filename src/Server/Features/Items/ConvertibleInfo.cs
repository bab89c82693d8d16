namespace Halvorn.Fennic.Server.Features.Items;

/// <summary>Enough of these become something else.</summary>
internal sealed record ConvertibleInfo(string Result, int RequiredAmount, int ResultAmount = 1);
