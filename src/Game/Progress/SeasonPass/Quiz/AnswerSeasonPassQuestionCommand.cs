/*
 * Records a rewarded answer in the player's season data and grants its experience. Whoever creates
 * it checks the limit first, as QuizManager does; nothing here does.
 */
using System.Numerics;
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.App.Constants;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Progress.Statistics;
using Halvorn.Fennic.Rules.SeasonPass;
using Halvorn.Fennic.Rules.Statistics;

namespace Halvorn.Fennic.Progress.SeasonPass.Quiz;

/// <summary>The player has answered a question of the quiz, and gets experience for it.</summary>
public sealed class AnswerSeasonPassQuestionCommand(ISeasonPassManager season, QuizPeriod period, Vector2 from) : AbstractCommand
{
    /// <summary>
    /// Taken once, so that the time stored and the time sent are the same.
    /// </summary>
    private readonly EpochTime time = EpochTime.NOW();

    public override string CommandName => "seasonPassQuestionAnswered";

    protected override void ExecuteCommand()
    {
        // Times outside the period no longer count, so the list keeps just this period's answers.
        season.UserData.QuestionsAnswered.RemoveAll(answer => !period.Has(answer.ToLong()));
        season.UserData.QuestionsAnswered.Add(time);
        ServiceLocator.GetService<IStatistics>().Raise(Tallies.QuizAnswered());
        season.AddSeasonPassXP((int)Const.Get(QuizPeriod.Experience), from);
    }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        data.Add("season_pass_id", season.GetSeasonPassID());
        data.Add("timestamp", time.ToLong());
    }
}
