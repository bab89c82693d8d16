namespace Halvorn.Fennic.App.Portal;

/// <summary>What is wrong altogether.</summary>
public sealed record PlainPortalErrorMessages(string Value) : IPortalErrorMessages;
