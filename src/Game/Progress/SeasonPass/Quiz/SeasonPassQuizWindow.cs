/*
 * Shows the quiz on two pages, a start page with the progress and a page with the question.
 * StartQuiz or ShowNextQuestion fetches a question and deals its four answers to the options,
 * SelectAnswer marks one, and AnswerQuestion reveals the right one and reports the result to the
 * quiz manager. The fields answered and selected guard this order, while the manager owns the
 * question and the count of paid answers.
 */
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Features.Animals.Census;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Progress.SeasonPass.Track;
using Halvorn.Fennic.Progress.Statistics;
using Halvorn.Fennic.Rules.Statistics;
using Halvorn.Fennic.Ui.Kit.Amounts;
using Halvorn.Fennic.Ui.Kit.Places;
using Halvorn.Fennic.Ui.Sprites;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Progress.SeasonPass.Quiz;

/// <summary>The quiz about animals. Right answers bring the player on in the season, as many as count in a period.</summary>
public sealed class SeasonPassQuizWindow : CountdownWindow<BaseWindowAction>
{
    private const string Correct = "_answer_correct";

    /// <summary>The ends of the keys of the answers, in the order in which they are shown.</summary>
    private readonly string[] answers = [Correct, "_answer_1", "_answer_2", "_answer_3"];

    private IQuizManager quiz = null!;
    private IQuizQuestion? question;
    private EpochTime periodEnd = null!;
    /// <summary>
    /// Index into Options, and -1 while nothing is chosen.
    /// </summary>
    private int selected;
    private bool answered;

    public SceneObject StartContent = null!, QuizContent = null!;
    public ProgressBar StartProgressBar = null!, QuizProgressBar = null!;
    public Text QuestionText = null!;
    public Image AnswerImage = null!;
    public SceneObject HiddenImage = null!, InfoButton = null!;
    public Button StartQuizButton = null!, AnswerButton = null!, NextQuestionButton = null!, BackButton = null!;
    public List<Button> Options { get; } = [];

    protected override EpochTime? Deadline => periodEnd;

    private bool IsOver => quiz.QuestionDonePerPeriod >= quiz.QuestionsPerPeriod;

    /// <summary>
    /// Looked up from the question at each access, so it follows when the question changes.
    /// </summary>
    private IProductTemplate? Animal => Services.GetService<IProductManager>().FindTemplate($"product_{question?.AnimalId}");

    [Operation]
    public void StartQuiz()
    {
        if (IsOver) Tell("season_pass_quiz_all_answered");
        else ShowNextQuestion();
    }

    [Operation]
    public void ShowNextQuestion()
    {
        // Leaving a question unanswered and coming back brings the same one, as the manager keeps
        // it; only the order of the answers is new.
        question = quiz.GetCurrentQuestion();
        if (question is null)
        {
            Tell("season_pass_quiz_no_questions");
            return;
        }
        (answered, selected) = (false, -1);
        // Shuffled in place: from here on answers[i] is what Options[i] shows, and AnswerQuestion
        // relies on that to find the right one. Nothing may reorder either list before the answer
        // is given.
        Dice.Shared.Shuffle(answers);
        QuestionText.Content = Loca.Get($"{question.Id}_question");
        foreach (var (option, answer) in Options.Zip(answers))
            (option.Label, option.Style) = (Loca.Get(question.Id + answer), Theme.Tones.Cream);
        ShowAnimal(question.AnimalVisible);
        ShowButtons();
        TurnTo(QuizContent);
    }

    [Operation]
    public void SelectAnswer(Button option)
    {
        // After the answer the colours show the solution, and a late click mustn't paint over
        // them.
        if (answered) return;
        selected = Options.IndexOf(option);
        foreach (var other in Options) other.Style = other == option ? Theme.Tones.Orange : Theme.Tones.Cream;
        AnswerButton.Interactable = true;
    }

    [Operation]
    public void AnswerQuestion()
    {
        // Stops a second click from reporting the same question twice.
        if (answered || selected < 0) return;
        answered = true;
        var right = Array.IndexOf(answers, Correct);
        // Red comes first, so a right choice ends up green. If the right answer lies at 2 and the
        // player chose 0, then 0 turns red and 2 green; if he chose 2, it is painted twice and
        // stays green.
        Options[selected].Style = Theme.Tones.Red;
        Options[right].Style = Theme.Tones.Green;
        // This may raise the count of paid answers, which ShowButtons and ShowProgress read, so
        // both come after it.
        quiz.AnswerQuestion(selected == right, WorldGUIUtils.Element2UIPosition(AnswerButton));
        ShowAnimal(visible: true);
        ShowButtons();
        ShowProgress();
    }

    [Operation]
    public void ReturnToStart() => TurnTo(StartContent);

    /// <summary>Leads to where the animal is to be had.</summary>
    [Operation]
    public void InfoButtonClicked() => AnimalWays.Lead(AnimalWays.Find(Animal), Animal);

    public override void OnClosed()
    {
        base.OnClosed();
        Bus.Publish(new Navigate(this, typeof(SeasonPassWindow)));
    }

    protected override void registerServices()
    {
        base.registerServices();
        quiz = Services.GetService<IQuizManager>();
    }

    protected override void Init()
    {
        quiz.QuizWindow = this;
        // Deadline hands this out, so it is set before the base class initializes. It is read
        // once, and stays as it is while the window is open.
        periodEnd = quiz.QuestionPeriodEndTime;
        base.Init();
        TurnTo(StartContent);
        ShowProgress();
        Services.GetService<IStatistics>().Raise(Tallies.WindowOpened("season_pass_quiz"));
    }

    protected override void DeInit()
    {
        base.DeInit();
        quiz.QuizWindow = null;
    }

    private void TurnTo(SceneObject page) =>
        (StartContent.ActiveSelf, QuizContent.ActiveSelf) = (page == StartContent, page == QuizContent);

    private void Tell(string key) => ShowPopup(Loca.Get($"{key}_text"), Loca.Get($"{key}_title"), "icon_answer_quiz");

    private void ShowAnimal(bool visible)
    {
        AnswerImage.ShowIcon(visible ? Animal?.Skin : null);
        (HiddenImage.ActiveSelf, InfoButton.ActiveSelf) = (!visible, visible);
    }

    private void ShowButtons()
    {
        // Only SelectAnswer enables it again, so a new question can't be answered before a choice
        // is made.
        AnswerButton.Interactable = false;
        AnswerButton.Object.ActiveSelf = !answered;
        // After an answer just one of these two shows: with 2 of 3 paid the player can go on, with
        // 3 of 3 he can only go back.
        NextQuestionButton.Object.ActiveSelf = answered && !IsOver;
        BackButton.Object.ActiveSelf = answered && IsOver;
    }

    private void ShowProgress()
    {
        var (done, most) = (quiz.QuestionDonePerPeriod, quiz.QuestionsPerPeriod);
        foreach (var bar in (ProgressBar[])[StartProgressBar, QuizProgressBar])
        {
            bar.UpdateCurrentAndMaxAmount(Math.Min(done, most), most);
            bar.CustomText = Loca.Get("season_pass_question_progress", "amount", $"{done}", "maximum", $"{most}");
        }
        StartQuizButton.Style = IsOver ? Theme.Tones.Grey : Theme.Tones.Green;
    }
}
