namespace Halvorn.Fennic.Integrations.CrossPromotion.WebPage;

/// <summary>What the page can ask the game for.</summary>
public enum CrossPromotionAction
{
    Close,
    GetInstalledApps,
    InstallApp,
    InstallRegistered,
    LaunchApp,
    Log,
    NavigateToURL,
    PageChanged,
}
