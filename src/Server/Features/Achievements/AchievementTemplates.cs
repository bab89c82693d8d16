namespace Halvorn.Fennic.Server.Features.Achievements;

/// <summary>What a player can achieve, in stages.</summary>
internal sealed class AchievementTemplates(Tables tables, ServerOptions options) : IFeature
{
    private static readonly string[] Numerals = ["I", "II", "III", "IV", "V", "VI", "VII", "VIII", "IX", "X"];

    private readonly ILookup<string, AchievementStage> stages = tables.Read<AchievementStage>("achievements")
        .Select(stage => stage with { Conditions = [.. stage.Conditions.Select(SinceTheFirstDay)] }).ToLookup(stage => stage.Id);

    public IReadOnlyList<AchievementStage> this[string id] =>
        options.Achievements && stages.Contains(id) ? [.. stages[id]] : throw new Refusal($"There is no achievement \"{id}\".");

    /// <summary>The levels of each.</summary>
    public IEnumerable<IGrouping<string, AchievementStage>> All => stages;

    /// <returns>None after the last level, and of an achievement that there is no more.</returns>
    public AchievementStage? Find(string id, int level) => options.Achievements ? stages[id].ElementAtOrDefault(level) : null;

    public int LevelsOf(string id) => stages[id].Count();

    [Templates("achievements")]
    public object GetAchievements() => new
    {
        Achievements = stages.Where(_ => options.Achievements).Select(achievement => new
        {
            _id = achievement.Key,
            AchievementLevels = achievement.Select(stage =>
                new { _id = $"{stage.Id}_{stage.Stage}", stage.Conditions, Actions = stage.Rewards }),
            achievement.First().GoogleId,
            achievement.First().GoogleOnly,
            ParkTypes = achievement.First().Parks,
        }),
    };

    /// <summary>A level is called after its achievement and numbered, unless it has a name of its own or is the only one.</summary>
    [Texts]
    public IEnumerable<Text> GetTexts() =>
    [
        .. Numerals.Select((numeral, level) => new Text($"achievement_level_name_{level}", $" {numeral}", $" {numeral}")),
        .. stages.Select(achievement => achievement.First()).Select(first => Title($"{first.Id}", first)),
        .. from achievement in stages
           from stage in achievement
           where achievement.Count() == 1 || stage.NameEn != achievement.First().NameEn
           select Title($"{stage.Id}_{stage.Stage - 1}", stage),
    ];

    private static Text Title(string key, AchievementStage stage) => new($"achievement_{key}_title", stage.NameEn, stage.NameDe);

    /// <summary>Nobody keeps start counts for achievements, so they would begin anew at each login.</summary>
    private static Entry SinceTheFirstDay(Entry condition) => condition.With("calc_start_count", false);
}
