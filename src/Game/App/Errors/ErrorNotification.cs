namespace Halvorn.Fennic.App.Errors;

/// <summary>The popup for errors.</summary>
public sealed class ErrorNotification;
