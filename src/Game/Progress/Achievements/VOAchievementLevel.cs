using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.Progress.Actions;
using Halvorn.Fennic.Progress.Conditions;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Progress.Achievements;

/// <summary>What one level of an achievement asks for, and what it brings.</summary>
public sealed class VOAchievementLevel
{
    [JsonProperty("_id")]
    public MongoId Id { get; set; } = new();

    /// <summary>There is at least one, and the first is the one that the player is shown.</summary>
    public VOCondition[] Conditions { get; set; } = [];

    public IAction[] Actions { get; set; } = [];
}
