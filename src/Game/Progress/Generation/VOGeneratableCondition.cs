using System.ComponentModel;
using System.Reflection;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Progress.Generation;

/// <summary>The range from which the server draws a condition of a generated task. The game gets only what was drawn.</summary>
[JsonConverter(typeof(VOGeneratableConditionConverter))]
public abstract class VOGeneratableCondition
{
    protected VOGeneratableCondition() => GenerateType = GetType().GetCustomAttribute<ConditionGeneratorAttribute>()?.ClassName
        ?? throw new InvalidOperationException($"ConditionGeneratorAttribute is missing on class {Id}");

    [JsonProperty("_id")]
    public string Id => GetType().Name;

    public bool CalcStartCount { get; set; }

    /// <summary>In percent, that a task gets this condition.</summary>
    [DefaultValue(100)]
    public int Chance { get; set; }

    /// <summary>The class of what is drawn.</summary>
    [JsonProperty("type")]
    public string GenerateType { get; }
}
