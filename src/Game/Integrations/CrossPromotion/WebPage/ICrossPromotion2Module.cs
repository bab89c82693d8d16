namespace Halvorn.Fennic.Integrations.CrossPromotion.WebPage;

/// <summary>Tells the player of the publisher's other games, on a web page over the game.</summary>
public interface ICrossPromotion2Module
{
    event Action? EventClose;

    /// <summary>With the reason.</summary>
    event Action<string>? EventError;

    event Action? EventOpen;

    /// <summary>There is a game that the player doesn't have.</summary>
    event Action? EventInstallationAvailable;

    /// <summary>The server has taken an installation down, or the game has given up on it. With the number of the installed game.</summary>
    event Action<int>? EventInstallationRegistered;

    /// <summary>There is a game that the player has hardly seen yet.</summary>
    event Action? EventNewAppAvailable;

    /// <summary>The player looks at another tab of the page.</summary>
    event Action<CrossPromotionPage>? EventPageChanged;

    string Version { get; }

    void Open();
    void Close();

    /// <summary>Says who plays. Nothing can be opened before.</summary>
    void SetGameData(long userId, int gameId, int currencySystem);

    void SetGameData(string userId, int gameId, int currencySystem);
}
