namespace Halvorn.Fennic.Integrations.Attribution;

/// <summary>The settings for the counting of advertisements.</summary>
/// <param name="AppToken">By which it knows this game.</param>
/// <param name="Game">The publisher's number of this game; 0 for none.</param>
/// <param name="LevelToken">By which it knows that a player has reached a level.</param>
/// <param name="PurchaseToken">The same for a purchase.</param>
/// <param name="TutorialToken">The same for the end of the first steps.</param>
public sealed record AttributionData(string AppToken, int Game, string LevelToken, string PurchaseToken, string TutorialToken);
