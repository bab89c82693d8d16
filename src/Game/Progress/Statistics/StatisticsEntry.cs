using Halvorn.Core.DataBinding;
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Ui.Kit.Texts;
using SkiaSharp;

namespace Halvorn.Fennic.Progress.Statistics;

/// <summary>A row of a ranking: a counter of the player, and the share of the others who have less.</summary>
public class StatisticsEntry : Component, IViewModel
{
    /// <summary>From which percentage on each colour is used.</summary>
    private static readonly (int From, SKColor Colour)[] RankColors =
    [
        (int.MinValue, Theme.Colours.InkSoft), (25, Theme.Colours.GreenDark), (50, Theme.Tones.Blue.Lip), (75, Theme.Tones.Purple.Lip),
        (90, Theme.Colours.RedDark), (99, Theme.Tones.Orange.Lip),
    ];

    public ScrollText StatisticName = null!;
    public Text StatisticCount = null!, StatisticCompare = null!;
    public SceneObject Crown = null!, Background = null!;

    /// <param name="name">The key of a counter; with an animal, the key of a text.</param>
    /// <param name="compare">In percent, as of the last login.</param>
    /// <param name="crown">Nobody has done better.</param>
    /// <param name="index">Every other row has a background.</param>
    /// <param name="animal">The product that it is about.</param>
    public void UpdateComponent(string name, int count, int compare, bool crown, int index, string? animal = null)
    {
        (Object.ActiveSelf, Background.ActiveSelf, Crown.ActiveSelf) = (true, index % 2 == 0, crown);
        StatisticName.SetText(
            animal is null ? Loca.Get($"statistics_{name}") : Loca.Get(name, "animal", Loca.Get($"product_{animal}_name")), true);
        StatisticCount.Content = StringUtils.FormatNumber(count);
        StatisticCompare.Content = compare < 100 ? $">{StringUtils.FormatPercent(compare)}" : StringUtils.FormatPercent(100);
        StatisticCompare.Colour = RankColors.Last(rank => compare >= rank.From).Colour;
    }

    public void Reset() => Object.ActiveSelf = false;
}
