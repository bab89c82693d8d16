using Newtonsoft.Json;

namespace Halvorn.Fennic.Progress.Actions;

/// <summary>The base of all actions. The server calls each by the name of its class.</summary>
public abstract class VOAction : IAction
{
    [JsonProperty("type")]
    public string Type => GetType().Name;

    public abstract void Execute();

    public Dictionary<string, object?> GetParams()
    {
        var parameters = new Dictionary<string, object?>();
        AddParams(parameters);
        return parameters;
    }

    protected virtual void AddParams(Dictionary<string, object?> backendParams) { }
}
