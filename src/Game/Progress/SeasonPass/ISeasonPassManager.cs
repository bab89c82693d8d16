using System.Numerics;
using Halvorn.Fennic.Economy.Packages;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Progress.SeasonPass.Quiz;
using Halvorn.Fennic.Progress.SeasonPass.Shop;
using Halvorn.Fennic.Rules.SeasonPass;

namespace Halvorn.Fennic.Progress.SeasonPass;

/// <summary>Takes the player through the seasons, each with a track of levels and three rows of rewards.</summary>
public interface ISeasonPassManager
{
    VOSeasonPassUserData UserData { get; }

    /// <summary>The season that runs now, if any.</summary>
    VOSeasonPass? SeasonPassTemplate { get; }

    IReadOnlyList<VOQuizQuestion> Questions { get; }

    /// <summary>Where its points fly to, once there is such a place. From the middle of the canvas.</summary>
    Func<Vector2>? XpDropLocation { get; set; }

    /// <summary>The level to which the player's experience belongs. None while there is no season.</summary>
    ISeasonPassLevel? GetCurrentLevel();

    ISeasonPassLevel? GetLevel(int level);

    /// <summary>How much of the way to the next level is done; all of it at the last one.</summary>
    float GetXpPercentForCurrentLevel();

    /// <summary>The rewards of a row but the last one, which is shown by itself.</summary>
    IReadOnlyList<SeasonPassRewardData> GetSeasonPassOfType(SeasonPassType type);

    SeasonPassRewardData? GetLastRewardOfType(SeasonPassType type);

    string GetSeasonPassID();

    /// <summary>Whether the season in which the player takes part has it in its shop.</summary>
    bool Sells(VOSeasonPassShopProduct product);

    /// <summary>What the store sells to open a row; none for the one that everybody has.</summary>
    ZazPaymentPackage? GetPackage(SeasonPassType type);

    /// <summary>The player hasn't got the row, and isn't just buying it.</summary>
    bool IsForSale(SeasonPassType type);

    /// <summary>Leads the player through the store. The row opens when the server tells of the payment.</summary>
    void BuyTier(SeasonPassType type);

    /// <summary>It counts at once, and an icon flies from that place on the screen.</summary>
    void AddSeasonPassXP(int amount, Vector2 screenPosition);

    /// <summary>For the command that has given the reward.</summary>
    void ClaimReward(SeasonPassType type, int level);

    /// <param name="levels">How many.</param>
    IPrice GetLevelPrice(int levels);

    /// <summary>Asks the player.</summary>
    void BuySeasonPassLevel();

    /// <summary>The same for all levels that are left.</summary>
    void BuyFullSeasonPass();

    /// <summary>A season runs in which the player doesn't take part yet.</summary>
    bool CheckForNewSeason();

    /// <summary>Gives him what he has left lying in the last one first.</summary>
    void CollectRemainingSeasonPassRewardsAndStartNewSeason();
}
