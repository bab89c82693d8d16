using System.ComponentModel;
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Debug.Editor;
using Halvorn.Fennic.Progress.Conditions;
using Halvorn.Fennic.Rules.Statistics;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Progress.Tasks.Conditions;

/// <summary>Counts the tasks that the player does for one character.</summary>
public class TasksFinishedByProviderCondition : StatisticChangedCondition
{
    /// <summary>The name of a <see cref="TaskProvider"/> in lower case.</summary>
    [ExcelField("villagers", "identifier", canBeNull: false), TypeConverter(typeof(ExcelFieldConverter))]
    public string ProviderId { get; set; } = "";

    protected override string StatisticField => ProviderId + StatisticTypes.TYPE_PROVIDER_TASKS_FINISHED;

    public override string GetTaskText() => Loca.Get($"condition_tasks_finished_for_{ProviderId}_text");

    public override Sprite? GetIcon() => null;

    public override void OnClick() => Publish(new Navigate(this, typeof(TaskWindow)));
}
