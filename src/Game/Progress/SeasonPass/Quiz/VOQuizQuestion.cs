using Newtonsoft.Json;

namespace Halvorn.Fennic.Progress.SeasonPass.Quiz;

/// <summary>A question of the season's quiz. Its texts are found by its id.</summary>
public sealed class VOQuizQuestion : IQuizQuestion
{
    [JsonProperty("_id")] public string Id { get; set; } = "";
    public string AnimalId { get; set; } = "";
    public bool AnimalVisible { get; set; }
}
