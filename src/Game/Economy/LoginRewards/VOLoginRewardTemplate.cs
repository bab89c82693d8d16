using Halvorn.Fennic.Progress.Actions;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Economy.LoginRewards;

/// <summary>What a player gets who has come so many days in a row.</summary>
public sealed record VOLoginRewardTemplate([property: JsonProperty("_id")] string Id, int Day, IReadOnlyList<IAction> Actions);
