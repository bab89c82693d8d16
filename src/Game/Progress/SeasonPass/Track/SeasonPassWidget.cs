/*
 * Shows the level and the progress within it, and opens the season's window on a click.
 * registerServices must run before Init, which draws through the manager, listens for changes of
 * experience and lends the manager a function that tells where experience is to land. DeInit takes
 * that function back.
 */
using System.Globalization;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Guidance.ToolTips;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Kit.Amounts;
using Halvorn.Fennic.Ui.Kit.Places;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Progress.SeasonPass.Track;

/// <summary>Shows over the park how far the player is in the season, and leads to its window. Its experience flies here.</summary>
public sealed class SeasonPassWidget : ViewModelBehavior, ITextToolTipProvider
{
    private ISeasonPassManager season = null!;

    public Element DropLocation = null!;
    public ProgressBar LevelOverlayBar = null!;
    public Badge LevelText = null!;

    public string ToolTipTitle => Loca.Get("season_pass_widget_title", "level", $"{season.UserData.CurrentLevel}");

    /// <summary>
    /// The next level is named only while its threshold lies above that of the current one. At
    /// level 3 with 250 points and the next threshold at 400, the tip names 150 and level 4.
    /// </summary>
    public string ToolTipText => season.GetCurrentLevel() is { } level && level.NextLevelXp > level.CurrentLevelXp
        ? Loca.Get(
            "season_pass_widget_tooltip", "needed_xp", StringUtils.FormatNumber(level.NextLevelXp - season.UserData.SeasonPassXp),
            "next_level", $"{level.CurrentLevel + 1}")
        : Loca.Get("season_pass_widget_max_level");

    [Operation]
    public void OnClick()
    {
        if (season.SeasonPassTemplate is not null) Bus.Publish(new Navigate(this, typeof(SeasonPassWindow)));
    }

    protected override void registerServices()
    {
        base.registerServices();
        season = Services.GetService<ISeasonPassManager>();
    }

    protected override void Init()
    {
        base.Init();
        ListenTo<SeasonPassXpChangedMessage>(_ => Refresh());
        // Given as a function, so the place is measured when it is asked for and not once at the
        // start.
        season.XpDropLocation = () => WorldGUIUtils.Element2UIPosition(DropLocation);
        Refresh();
    }

    protected override void DeInit()
    {
        base.DeInit();
        // Otherwise the manager would go on measuring an element of a widget that has been taken
        // down.
        season.XpDropLocation = null;
    }

    private void Refresh()
    {
        LevelOverlayBar.UpdateCurrentAndMaxAmount(season.GetXpPercentForCurrentLevel(), 1);
        // A level of 0 is shown as 1.
        LevelText.Label = Math.Max(1, season.UserData.CurrentLevel).ToString(CultureInfo.CurrentCulture);
    }
}
