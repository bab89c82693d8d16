using Halvorn.Fennic.Rules.Parks;

namespace Halvorn.Fennic.Server.Features.Achievements;

/// <summary>What a player can achieve, in stages.</summary>
internal sealed class AchievementTemplates(Tables tables) : IFeature
{
    private readonly IReadOnlyList<Row> stages = tables.Read<Row>("achievements");

    [Templates("achievements")]
    public object GetAchievements() => new
    {
        Achievements = stages.GroupBy(stage => stage.Id).Select(achievement => new
        {
            _id = achievement.Key,
            AchievementLevels = achievement.Select(stage =>
                new { _id = $"{stage.Id}_{stage.Stage}", stage.Conditions, Actions = stage.Rewards }),
            GoogleId = "",
            GoogleOnly = false,
            ParkTypes = achievement.First().Parks,
        }),
    };

    [Texts]
    public IEnumerable<Text> GetTexts() =>
        stages.Select(stage => new Text($"achievement_{stage.Id}_{stage.Stage - 1}_title", stage.NameEn, stage.NameDe));

    private sealed record Row(
        string Id, int Stage, string NameEn, string NameDe, IReadOnlyList<Entry> Conditions, IReadOnlyList<Entry> Rewards,
        IReadOnlyList<ParkType> Parks);
}
