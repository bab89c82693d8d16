using Halvorn.Core.WebServices;
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.Progress.Actions;
using Halvorn.Fennic.Progress.Conditions;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Progress.Triggers;

/// <summary>Actions that are carried out by themselves as soon as some conditions are fulfilled.</summary>
public class VOTrigger : ConditionValidator
{
    public event TriggerConditionsFulfilled? OnFullfilled;

    [JsonProperty("_id")]
    public MongoId Id { get; set; } = new();

    public VOCondition[] Conditions { get; set; } = [];

    public VOAction[] actions { get; set; } = [];

    /// <summary>It begins again each time it has been executed.</summary>
    public bool repeating { get; set; }

    /// <summary>Those of one series come one at a time, each when the server says that it is due.</summary>
    public string? Series { get; set; }

    /// <summary>This version of the game can watch it and carry it out. Any other is kept for a later version.</summary>
    [JsonIgnore]
    public bool IsSupported =>
        !Conditions.OfType<UnknownCondition>().Any() && Array.TrueForAll(actions, static action => action.IsSupported);

    public override ICondition[] GetConditions() => Conditions;

    public override string ToString() => RemoteServices.Converter.SerializeObject(this);

    protected override void OnAllConditionsFulfilled() => OnFullfilled?.Invoke(this);
}
