namespace Halvorn.Fennic.Rules.SeasonPass;

/// <summary>A part of the season in which only the first right answers of the quiz count. Moments are in seconds.</summary>
/// <param name="Start">It begins right after this moment.</param>
/// <param name="End">Its last moment.</param>
public readonly record struct QuizPeriod(long Start, long End)
{
    /// <summary>Game constants: how many hours it lasts, how many answers count in it, and the experience for each.</summary>
    public const string Hours = "season_pass_questions_interval_hours", Answers = "season_pass_questions_each_interval",
        Experience = "season_pass_question_xp";

    private const int ShortestHours = 1, HourSeconds = 3600;

    /// <summary>The one in which a moment lies. They follow each other from the beginning of the season on.</summary>
    public static QuizPeriod At(long moment, long seasonStart, double hours)
    {
        var length = (long)(Math.Max(hours, ShortestHours) * HourSeconds);
        var end = seasonStart + (long)Math.Ceiling((moment - seasonStart) / (double)length) * length;
        return new(end - length, end);
    }

    public bool Has(long moment) => Start < moment && moment <= End;
}
