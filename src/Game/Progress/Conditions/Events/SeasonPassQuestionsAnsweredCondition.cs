using Halvorn.Fennic.Rules.Statistics;

namespace Halvorn.Fennic.Progress.Conditions.Events;

/// <summary>Counts the questions of the season's quiz that are answered.</summary>
public class SeasonPassQuestionsAnsweredCondition : StatisticChangedCondition
{
    protected override string StatisticField => StatisticTypes.TYPE_SEASONPASS_QUESTION_ANSWERED_CORRECTLY;
    protected override string IconName => "icon_answer_quiz";

    public override string GetTaskText() => Say("task_quiz_questions_answered_correctly_text");

    public override void OnClick() => OpenWindow("SeasonPassQuizWindow", animate: false, showAdvisor: false);
}
