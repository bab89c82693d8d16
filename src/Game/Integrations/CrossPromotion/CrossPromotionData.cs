namespace Halvorn.Fennic.Integrations.CrossPromotion;

/// <summary>Where the publisher tells of his other games. All addresses end with a slash.</summary>
/// <param name="WebHost">His web site, with the page that lists the games.</param>
/// <param name="MobileHost">His site for small screens, with lists and news.</param>
/// <param name="GameId">The number of this game in his catalogue.</param>
/// <param name="InstallKey">Shared with his server, which knows by it that the game has reported an installation.</param>
public sealed record CrossPromotionData(string WebHost, string MobileHost, int GameId, string InstallKey);
