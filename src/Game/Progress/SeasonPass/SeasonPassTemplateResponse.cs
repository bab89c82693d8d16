using Halvorn.Fennic.Progress.SeasonPass.Quiz;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Progress.SeasonPass;

/// <summary>All that the content says of the season pass.</summary>
public sealed class SeasonPassTemplateResponse
{
    /// <summary>The one that runs, and those to come.</summary>
    [JsonProperty("seasonPass")] public List<VOSeasonPass> SeasonPasses { get; set; } = [];

    [JsonProperty("seasonPassQuestions")] public List<VOQuizQuestion> Questions { get; set; } = [];
    [JsonProperty("seasonPassTasks")] public List<VOSeasonPassTaskTemplate> SeasonPassTasks { get; set; } = [];
}
