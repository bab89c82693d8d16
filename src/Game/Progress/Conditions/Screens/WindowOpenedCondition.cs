using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Games.ShellGame;
using Halvorn.Fennic.Rules.Statistics;

namespace Halvorn.Fennic.Progress.Conditions.Screens;

/// <summary>One of the windows that take note of it has been opened for the first time.</summary>
public class WindowOpenedCondition : StatisticChangedCondition, IWindowCondition
{
    private const string ShellGame = "shell_game";

    public string WindowId { get; set; } = "";

    protected override string StatisticField => Counters.WindowOpened(WindowId);

    protected override string? IconName => WindowId == ShellGame ? "icon_shellgame" : null;

    /// <summary>Only windows that tasks ask for have one.</summary>
    public override string GetTaskText() => Loca.Exists($"task_window_opened_{WindowId}") ? Loca.Get($"task_window_opened_{WindowId}") : "";

    public override void OnClick()
    {
        if (WindowId == ShellGame) FindService<IShellgameManager>()?.OpenShellgameWindow();
    }
}
