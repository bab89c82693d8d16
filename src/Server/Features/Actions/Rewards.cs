using System.Text.Json;
using System.Text.Json.Nodes;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Server.Features.Levels;
using Halvorn.Fennic.Server.Json;

namespace Halvorn.Fennic.Server.Features.Actions;

/// <summary>Gives players what the content promises them.</summary>
internal sealed class Rewards(FeatureIndex features, ServerOptions options) : IFeature
{
    /// <summary>For a command in which the game has carried out the same actions.</summary>
    /// <param name="reported">The client's "action_params": one object an action, with the ids that it has given to what was
    /// created.</param>
    public void Grant(Player player, IEnumerable<Entry> actions, JsonElement reported = default)
    {
        foreach (var (index, action) in actions.Index())
        {
            var ids = reported.ValueKind == JsonValueKind.Array && index < reported.GetArrayLength() ? reported[index] : default;
            Grant(player, action, new ReportedIds(ids));
        }
    }

    /// <summary>For what the game learns only from the reply.</summary>
    /// <returns>The "actions" of the reply. They leave the game nothing to reckon, to draw or to name.</returns>
    public IReadOnlyList<Entry> GrantInReply(Player player, IEnumerable<Entry> actions) =>
    [
        .. actions.Select(action => AtLevel(action, player.Get<Experience>().Level)).Select(action =>
            Grant(player, action, ReportedIds.None) is { } outcome ? With(action, outcome) : action),
    ];

    /// <summary>One of them, each as likely as its weight among the others.</summary>
    /// <param name="choice">There must be some.</param>
    /// <param name="weight">The key of the weights.</param>
    public Entry DrawOne(IReadOnlyList<Entry> choice, string weight)
    {
        var left = options.Luck.NextDouble() * choice.Sum(entry => entry.Number(weight));
        return choice.FirstOrDefault(entry => (left -= entry.Number(weight)) < 0) ?? choice[^1];
    }

    /// <summary>The same reward with the amount that it has at this level, and keeps at any other.</summary>
    public static Entry AtLevel(Entry action, int level) => action.Whole("per_level") is not 0 and var perLevel
        ? action.With("amount", RewardAmounts.AtLevel(level, action.Whole("amount"), perLevel)).With("per_level", 0)
        : action;

    private static Entry With(Entry action, object outcome) =>
        JsonObject.Create(Wire.Element(outcome))!.Aggregate(action, (entry, more) => entry.With(more.Key, more.Value?.DeepClone()));

    private object? Grant(Player player, Entry action, ReportedIds reported) =>
        (features.FindAction(action.Type) ?? throw new Refusal($"There is no action \"{action.Type}\"."))
        .Invoke(null, action.Values, player, reported);
}
