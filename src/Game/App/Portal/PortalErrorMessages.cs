namespace Halvorn.Fennic.App.Portal;

/// <summary>What is wrong with each entry.</summary>
public sealed record PortalErrorMessages(string? Name, string? Pass, string? Email) : IPortalErrorMessages;
