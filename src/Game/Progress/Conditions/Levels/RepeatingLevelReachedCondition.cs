using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Progress.Levels;
using Halvorn.Fennic.Rules.Triggers;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Progress.Conditions.Levels;

/// <summary>The player has just reached one of the levels that come at even steps.</summary>
public class RepeatingLevelReachedCondition : VOCondition
{
    public int StartLevel { get; set; }

    [JsonProperty("level_repeat_steps")]
    public int RepeatSteps { get; set; }

    /// <summary>0 if it goes on for ever.</summary>
    public int MaxLevel { get; set; }

    public override string GetTaskText() => Loca.Get("condition_repeats_x_level_text");

    protected override void Init() => ListenTo<LevelUp>(message =>
    {
        if (new LevelSteps(StartLevel, RepeatSteps, MaxLevel).Contains(message.Reached)) Progress = 1;
    });

    protected override long CalcProgress() => 0;
}
