namespace Halvorn.Fennic.Integrations.CrossPromotion.WebPage;

/// <summary>A list of games, as the page and the preferences hold it.</summary>
public sealed record Apps(List<App> Data);
