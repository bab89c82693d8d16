/*
 * Follows the statistic for correctly answered questions, not for all that are answered, and links
 * the task to the quiz window.
 */
using Halvorn.Fennic.Rules.Statistics;
using Halvorn.Fennic.Rules.Unlocking;

namespace Halvorn.Fennic.Progress.Conditions.Events;

/// <summary>Counts the questions of the season's quiz that are answered.</summary>
public class SeasonPassQuestionsAnsweredCondition : StatisticChangedCondition
{
    protected override string StatisticField => StatisticTypes.TYPE_SEASONPASS_QUESTION_ANSWERED_CORRECTLY;
    protected override string IconName => "icon_answer_quiz";

    public override string GetTaskText() => Say("task_quiz_questions_answered_correctly_text");

    /// <summary>
    /// Opening the window is passed as an action to Enter, together with the feature it belongs to.
    /// </summary>
    public override void OnClick() =>
        Enter(UnlockableFeature.SeasonPass, () => OpenWindow("SeasonPassQuizWindow", animate: false, showAdvisor: false));
}
