using Halvorn.Fennic.Rules.Parks;

namespace Halvorn.Fennic.Server.Features.Achievements;

/// <summary>One level of an achievement, as the table has it.</summary>
/// <param name="Stage">From 1.</param>
internal sealed record AchievementStage(
    string Id, int Stage, string NameEn, string NameDe, IReadOnlyList<Entry> Conditions, IReadOnlyList<Entry> Rewards,
    IReadOnlyList<ParkType> Parks, string GoogleId = "", bool GoogleOnly = false);
