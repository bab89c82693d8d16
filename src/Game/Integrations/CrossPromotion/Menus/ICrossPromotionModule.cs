namespace Halvorn.Fennic.Integrations.CrossPromotion.Menus;

/// <summary>Shows the publisher's other games and his news in a popup of the game's own.</summary>
public interface ICrossPromotionModule
{
    event Action? OnOpenCrossPromotion, OnCloseCrossPromotion;

    void OpenCrossPromotion();
    void CloseCrossPromotion();
    void SetUserID(string userId);
    void SetGameID(int gameId);

    /// <summary>For so long a list that was downloaded counts as new.</summary>
    void SetRefreshCooldownSeconds(float seconds);
}
