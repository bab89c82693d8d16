/*
 * Deals out the quiz questions and limits how many right answers pay in a period. A question is
 * drawn at random from a pool and stays current until AnswerQuestion drops it. What has been paid
 * isn't counted here, but read from the answer times in the player's season data.
 */
using System.Numerics;
using Halvorn.Core.Application;
using Halvorn.Core.Messages;
using Halvorn.Fennic.App.Constants;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Rules.SeasonPass;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Progress.SeasonPass.Quiz;

/// <inheritdoc cref="IQuizManager"/>
public sealed class QuizManager(IMessageBus messageBus, ISeasonPassManager season) : InitializableService(messageBus), IQuizManager
{
    /// <summary>Each question is asked once before any comes again.</summary>
    private readonly List<VOQuizQuestion> left = [];

    private VOQuizQuestion? current;

    public int QuestionDonePerPeriod => season.UserData.QuestionsAnswered.Count(answer => Period.Has(answer.ToLong()));
    public int QuestionsPerPeriod => (int)Const.Get(QuizPeriod.Answers);
    public EpochTime QuestionPeriodEndTime => new(Period.End);
    public SeasonPassQuizWindow? QuizWindow { get; set; }

    /// <summary>
    /// Worked out anew at each access, so the count of answers starts again by itself when a period
    /// ends.
    /// </summary>
    private QuizPeriod Period => QuizPeriod.At(
        EpochTime.NOW().ToLong(), season.SeasonPassTemplate?.StartDate.ToLong() ?? 0, Const.Get(QuizPeriod.Hours));

    public IQuizQuestion? GetCurrentQuestion()
    {
        // The pool is refilled only when the last question drawn has been answered, too.
        if (left.Count == 0 && current is null) left.AddRange(season.Questions);
        if (current is not null || left.Count == 0) return current;
        current = left[Dice.Shared.Next(left.Count)];
        left.Remove(current);
        return current;
    }

    public void AnswerQuestion(bool correct, Vector2 from)
    {
        current = null;
        // With a limit of 3, an answer pays while 0, 1 or 2 are recorded.
        if (correct && QuestionDonePerPeriod < QuestionsPerPeriod) new AnswerSeasonPassQuestionCommand(season, Period, from).Execute();
    }

    public void CloseQuizWindow(INotification popup) => QuizWindow?.OnCloseClicked();

    protected override void InitializeSelf() => IsInitializedSelf = true;

    protected override void DeInitializeSelf()
    {
        left.Clear();
        current = null;
    }
}
