using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Progress.Actions;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Economy.Packages;

/// <summary>A present that comes with the player's first purchase.</summary>
public sealed record VOFirstPaymentItem(
    [property: JsonProperty("_id")] string Id, string Icon, IAction Action, EpochTime? StartDate, EpochTime? EndDate);
