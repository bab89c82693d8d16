namespace Halvorn.Fennic.App.Portal;

/// <summary>What the web portal tells the player about a refusal.</summary>
public interface IPortalErrorMessages;
