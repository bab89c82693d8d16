namespace Halvorn.Fennic.Progress.SeasonPass;

/// <summary>Opens the windows of the season.</summary>
public interface ISeasonPassWindows
{
    /// <summary>The track of levels.</summary>
    void ShowPass();

    /// <summary>The shop in which the points of the season are spent.</summary>
    void ShowShop();
}
