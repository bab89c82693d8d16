using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.Rules.Parks;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Progress.Achievements;

/// <summary>Something that a player can achieve, level by level.</summary>
public sealed class VOAchievement
{
    [JsonProperty("_id")]
    public MongoId Id { get; set; } = new();

    public VOAchievementLevel[] AchievementLevels { get; set; } = [];

    /// <summary>What the platform's game service calls it; empty if that doesn't know it.</summary>
    public string? GoogleId { get; set; }

    /// <summary>Only the platform's game service shows it.</summary>
    public bool GoogleOnly { get; set; }

    /// <summary>Where it is listed.</summary>
    public List<ParkType>? ParkTypes { get; set; }

    public bool IsShownIn(ParkType park) => !GoogleOnly && ParkTypes?.Contains(park) == true;
}
