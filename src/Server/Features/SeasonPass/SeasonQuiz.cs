using Halvorn.Fennic.Rules.SeasonPass;
using Halvorn.Fennic.Rules.Statistics;
using Halvorn.Fennic.Rules.Unlocking;
using Halvorn.Fennic.Server.Features.Constants;
using Halvorn.Fennic.Server.Features.Events;
using Halvorn.Fennic.Server.Features.Statistics;
using Halvorn.Fennic.Server.Features.Unlocking;

namespace Halvorn.Fennic.Server.Features.SeasonPass;

/// <summary>Rewards the right answers of the quiz, as many as count in a period.</summary>
internal sealed class SeasonQuiz(SeasonProgress progress, Unlocks unlocks, EventCalendar calendar, GameConstants constants) : IFeature
{
    [Command]
    public void SeasonPassQuestionAnswered(Player player, string seasonPassId)
    {
        unlocks.Require(player, UnlockableFeature.SeasonPass);
        var season = progress.Joined(player, seasonPassId);
        var (time, period) = (player.Now, PeriodAt(player.Now));
        // His clock may be a little ahead, and the next period has begun for him.
        if (IsFull() && DateTimeOffset.FromUnixTimeSeconds(period.End + 1) is var next && player.HasCome(next))
            (time, period) = (next, PeriodAt(next));
        if (IsFull()) throw new Refusal("No more answers count in this period.");

        season.Answers.RemoveAll(answer => !period.Has(answer.ToUnixTimeSeconds()));
        season.Answers.Add(time);
        season.Xp += (long)constants[QuizPeriod.Experience];
        player.Get<PlayerStatistics>().Raise(Tallies.QuizAnswered());

        bool IsFull() => season.Answers.Count(answer => period.Has(answer.ToUnixTimeSeconds())) >= constants[QuizPeriod.Answers];
    }

    /// <summary>How many answers still count in the present period.</summary>
    public double LeftFor(Player player)
    {
        var period = PeriodAt(player.Now);
        return constants[QuizPeriod.Answers] - player.Read<Season>().Answers.Count(answer => period.Has(answer.ToUnixTimeSeconds()));
    }

    private QuizPeriod PeriodAt(DateTimeOffset time) =>
        QuizPeriod.At(time.ToUnixTimeSeconds(), calendar.Quarter().ToUnixTimeSeconds(), constants[QuizPeriod.Hours]);
}
