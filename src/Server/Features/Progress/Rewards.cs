using System.Text.Json;

namespace Halvorn.Fennic.Server.Features.Progress;

/// <summary>Gives players what the content promises them.</summary>
internal sealed class Rewards(FeatureIndex features) : IFeature
{
    /// <param name="reported">The client's "action_params": one object an action, with the ids that it has given to what was
    /// created.</param>
    public void Grant(Player player, IEnumerable<Entry> actions, JsonElement reported = default)
    {
        foreach (var (index, action) in actions.Index())
        {
            var handler = features.FindAction(action.Type) ?? throw new Refusal($"There is no action \"{action.Type}\".");
            var ids = reported.ValueKind == JsonValueKind.Array && index < reported.GetArrayLength() ? reported[index] : default;
            handler.Invoke(null, action.Values, player, new ReportedIds(ids));
        }
    }
}
