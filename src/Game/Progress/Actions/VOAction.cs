using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Warehouse;
using Halvorn.Fennic.Progress.Levels;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Progress.Actions;

/// <summary>The base of all actions. The server calls each by the name of its class, and one object is executed again and again.</summary>
public abstract class VOAction : IAction
{
    public string Type => GetType().Name;

    [JsonIgnore]
    public virtual bool IsSupported => true;

    /// <summary>The park or product that it opens to the player.</summary>
    protected virtual string? UnlockedId => null;

    protected internal static int PlayerLevel => ServiceLocator.GetService<IUserLevelProvider>().Level!.Level;
    protected static IMessageBus Bus => ServiceLocator.GetService<IMessageBus>();
    protected static IWarehouseManager Warehouse => ServiceLocator.GetService<IProductManager>().GetWarehouse();

    public abstract void Execute(Dictionary<GlobalActionParam, object> globalActionParams);

    public virtual Dictionary<string, object?> GetParams()
    {
        var parameters = new Dictionary<string, object?>();
        AddParams(parameters);
        return parameters;
    }

    public virtual bool MayExecute(out string reason)
    {
        reason = "";
        return true;
    }

    /// <summary>It unlocks what the other one stands for: an id, or an action of the same class.</summary>
    public bool Matches(object? other) => UnlockedId is { } id && other switch
    {
        VOAction action => action.GetType() == GetType() && action.UnlockedId == id,
        MongoId otherId => otherId.Value == id,
        _ => id.Equals(other),
    };

    /// <summary>A copy of what it is for a player of this level, which may be changed without harm to its template.</summary>
    public virtual VOAction CopyAtLevel(int level) => (VOAction)MemberwiseClone();

    public virtual string GetDebugString() => Type;

    public override string ToString() => Type;

    /// <summary>The level that the server reckons this execution at.</summary>
    protected static int LevelOf(Dictionary<GlobalActionParam, object> globalActionParams) =>
        globalActionParams.GetValueOrDefault(GlobalActionParam.Level) as int? ?? PlayerLevel;

    protected virtual void AddParams(Dictionary<string, object?> backendParams) { }
}
