namespace Halvorn.Fennic.Progress.Actions;

/// <summary>The popups that an action can ask for by name.</summary>
public enum DefinedNotification { FacebookLike, ShopRate }
