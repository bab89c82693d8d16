using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.Rules.Parks;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Progress.Achievements;

/// <summary>Something that a player can achieve, level by level.</summary>
public sealed class VOAchievement
{
    [JsonProperty("_id")]
    public MongoId Id { get; set; } = new();

    [JsonProperty("achievement_levels")]
    public VOAchievementLevel[] AchievementLevels { get; set; } = [];

    /// <summary>What the platform's game service calls it; empty if that doesn't know it.</summary>
    [JsonProperty("google_id")]
    public string? GoogleId { get; set; }

    /// <summary>Only the platform's game service shows it.</summary>
    [JsonProperty("google_only")]
    public bool GoogleOnly { get; set; }

    /// <summary>Where it is listed.</summary>
    [JsonProperty("park_types")]
    public List<ParkType>? ParkTypes { get; set; }

    public bool IsShownIn(ParkType park) => !GoogleOnly && ParkTypes?.Contains(park) == true;
}
