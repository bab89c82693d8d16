using System.Reflection;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Progress.Generation;

/// <summary>The range from which the server draws a reward of a generated task. The game gets only what was drawn.</summary>
[JsonConverter(typeof(VOGeneratableActionConverter))]
public abstract class VOGeneratableAction
{
    protected VOGeneratableAction() => GenerateType = GetType().GetCustomAttribute<ActionGeneratorAttribute>()?.ActionClass.Name
        ?? throw new InvalidOperationException($"ActionGeneratorAttribute is missing on class {Id}");

    [JsonProperty("_id")]
    public string Id => GetType().Name;

    /// <summary>The class of what is drawn.</summary>
    [JsonProperty("type")]
    public string GenerateType { get; }

    public int MinAmount { get; set; }

    public int MaxAmount { get; set; }
}
