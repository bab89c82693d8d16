namespace Halvorn.Fennic.Server.Features.Packages;

/// <summary>The player gets one of the lists.</summary>
internal sealed record PackageChoices(IReadOnlyList<IReadOnlyList<PaymentItem>> Items);
