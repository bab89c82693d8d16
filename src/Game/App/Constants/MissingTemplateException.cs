namespace Halvorn.Fennic.App.Constants;

/// <summary>Static data is needed that the server has not sent.</summary>
public sealed class MissingTemplateException(string message) : Exception(message);
