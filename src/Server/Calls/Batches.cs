using System.Text.Json;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Server.Json;

namespace Halvorn.Fennic.Server.Calls;

/// <summary>
/// Carries out what a player has done since the last batch, in order. A command that is refused leaves no trace and the others stand: as
/// refusals are rare, the batch then simply starts anew without it.
/// </summary>
internal sealed class Batches(FeatureIndex features, ILogger<Batches> log) : IFeature
{
    private const string PricePayed = "price_payed";

    [Call("commands")]
    public object ExecuteBatch(Turn turn, JsonElement[] batch, string batchId)
    {
        turn.Session.RequireAccount();
        var results = new object?[batch.Length];
        var refused = new HashSet<int>();
        for (var i = 0; i < batch.Length; i++)
        {
            if (refused.Contains(i)) continue;
            try { results[i] = Execute(turn, batch[i]); }
            catch (Exception error)
            {
                results[i] = Refused(batch[i], error);
                refused.Add(i);
                turn.Documents.Forget();
                i = -1;
            }
        }
        return new { BatchId = batchId, Batch = results };
    }

    private CommandResult Execute(Turn turn, JsonElement command)
    {
        var name = NameOf(command);
        var handler = features.FindCommand(name) ?? throw new Refusal($"There is no command \"{name}\".");
        var result = handler.Invoke(turn with { Now = TimeOf(command, turn.Player), ParkId = ParkOf(command) }, command);
        return new CommandResult(name, true, Wire.Element(IsPaid(command) ? new { Result = 0, Data = result } : result));
    }

    /// <summary>A paid command tells what was lacking; the client then puts itself right. Any other refusal ends its run.</summary>
    private CommandResult Refused(JsonElement command, Exception error)
    {
        var refusal = error as Refusal;
        if (refusal is null) log.LogError(error, "The command \"{Command}\" failed.", NameOf(command));
        else log.LogWarning("The command \"{Command}\" was refused: {Reason}", NameOf(command), refusal.Message);
        var reason = refusal?.Message ?? "The server has made a mistake.";
        if (refusal?.Answer is { } answer) return new CommandResult(NameOf(command), false, Wire.Element(answer));
        return IsPaid(command)
            ? new CommandResult(NameOf(command), true,
                Wire.Element(new { Result = 1, ErrorReason = refusal?.Failure ?? PaymentFailure.Invalid, Exception = reason }))
            : new CommandResult(NameOf(command), false, Wire.Element(new { Reason = reason }));
    }

    /// <summary>The client's word for when it happened, as far as that can be: not in the future and not before its last deed.</summary>
    private static DateTimeOffset TimeOf(JsonElement command, Player player)
    {
        var deeds = player.Get<LastDeed>();
        var said = command.TryGetProperty("client_time", out var time) && time.TryGetInt64(out var seconds)
            ? DateTimeOffset.FromUnixTimeSeconds(seconds) : player.Now;
        return deeds.Time = said > player.Now ? player.Now : said < deeds.Time ? deeds.Time : said;
    }

    private static string? ParkOf(JsonElement command) => command.TryGetProperty("park_id", out var park) ? park.GetString() : null;

    private static string NameOf(JsonElement command) =>
        command.ValueKind == JsonValueKind.Object && command.TryGetProperty("command_name", out var name) ? name.GetString() ?? "" : "";

    private static bool IsPaid(JsonElement command) => command.TryGetProperty(PricePayed, out _);

    private sealed record CommandResult(string Action, bool Success, JsonElement Data);

    private sealed class LastDeed
    {
        public DateTimeOffset Time { get; set; }
    }
}
