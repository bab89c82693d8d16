namespace Halvorn.Fennic.App.Start;

/// <summary>The key by which the web portal knows the game, in one language.</summary>
public readonly record struct PortalConnectionData(string LanguageId, string AppKey);
