using Halvorn.Fennic.Ui.Kit.Amounts;

namespace Halvorn.Fennic.Features.Popularity;

/// <summary>Fills a bar with the way from one level to the next.</summary>
internal static class PopularityBars
{
    /// <summary>At the highest level it is full.</summary>
    public static void ShowProgress(this ProgressBar bar, IPopularityLevel level)
    {
        var way = level.NextLevelPopularity - level.CurrentLevelPopularity;
        if (way > 0) bar.UpdateCurrentAndMaxAmount(level.Popularity - level.CurrentLevelPopularity, way);
        else bar.UpdateCurrentAndMaxAmount(1, 1);
    }
}
