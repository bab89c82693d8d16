using System.Numerics;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Progress.SeasonPass.Quiz;

/// <summary>Asks the questions of the season's quiz. In each period only some right answers are rewarded.</summary>
public interface IQuizManager
{
    /// <summary>The rewarded answers of this period.</summary>
    int QuestionDonePerPeriod { get; }

    /// <summary>How many there can be.</summary>
    int QuestionsPerPeriod { get; }

    EpochTime QuestionPeriodEndTime { get; }

    /// <summary>Where the questions are asked, as long as it is in sight.</summary>
    SeasonPassQuizWindow? QuizWindow { get; set; }

    /// <summary>The same one until it is answered. None if the season has no questions.</summary>
    IQuizQuestion? GetCurrentQuestion();

    /// <summary>The next question is another one.</summary>
    /// <param name="correct">The player has known it.</param>
    /// <param name="from">Where the experience flies from, seen from the middle of the canvas.</param>
    void AnswerQuestion(bool correct, Vector2 from);

    /// <summary>For a button of a popup that lies over the quiz.</summary>
    void CloseQuizWindow(INotification popup);
}
