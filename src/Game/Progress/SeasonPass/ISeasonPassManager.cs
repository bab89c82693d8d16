using System.Numerics;

namespace Halvorn.Fennic.Progress.SeasonPass;

/// <summary>Keeps the player's season pass.</summary>
public interface ISeasonPassManager
{
    /// <summary>It counts at once, and an icon flies from that place on the screen.</summary>
    void AddSeasonPassXP(int amount, Vector2 screenPosition);

    /// <summary>Opens the window of the pass.</summary>
    void ShowPass();

    /// <summary>Opens the shop in which the points of the season are spent.</summary>
    void ShowShop();
}
