using System.Globalization;
using Halvorn.Fennic.Rules.Triggers;

namespace Halvorn.Fennic.Server.Features.Conditions;

/// <summary>Asks the methods marked <see cref="ConditionAttribute"/> on behalf of triggers, tasks and achievements.</summary>
internal sealed class ConditionChecks(FeatureIndex features) : IFeature
{
    private const string StartCount = "start_count";

    public bool Knows(Entry condition) => features.FindCondition(condition.Type) is not null;

    /// <summary>
    /// The condition as it begins to count now. Its owner stores this one and sends it to the game, which so goes on from the same start
    /// count after each login.
    /// </summary>
    public Entry Begin(Player player, Entry condition) =>
        CountsSinceStart(condition) && condition.Number(StartCount, -1) < 0 && Count(player, condition) is { } count
            ? condition.With(StartCount, count) : condition;

    /// <summary>One that was never begun counts all there is. One that is unknown never holds.</summary>
    public bool Holds(Player player, Entry condition)
    {
        if (!Knows(condition)) return false;
        var negated = condition.Flag("not_condition") ?? false;
        if (Count(player, condition) is not { } count || (negated && MayCountMore(condition))) return true;
        var start = CountsSinceStart(condition) ? Math.Max(0, (long)condition.Number(StartCount)) : 0;
        return ConditionGoal.IsMet(count, (long)condition.Number("target"), start, negated);
    }

    /// <returns>With the start count. None if only the game can tell.</returns>
    public long? Count(Player player, Entry condition) =>
        features.FindCondition(condition.Type)?.Handler.Invoke(null, condition.Values, player) is { } count
            ? (long)Convert.ToDouble(count, CultureInfo.InvariantCulture) : null;

    /// <summary>Than the game does. A trigger's conditions are never begun here, while the game counts them from its login.</summary>
    private bool MayCountMore(Entry condition) =>
        features.FindCondition(condition.Type)?.Mark.AtMost == true
        || (CountsSinceStart(condition) && condition.Number(StartCount, -1) < 0);

    private bool CountsSinceStart(Entry condition) =>
        condition.Flag("calc_start_count") ?? features.FindCondition(condition.Type)?.Mark.SinceStart ?? false;
}
