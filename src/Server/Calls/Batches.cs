using Halvorn.Fennic.Rules.Commands;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Server.Json;
using System.Text.Json;

namespace Halvorn.Fennic.Server.Calls;

/// <summary>
/// Carries out what a player has done since the last batch, in order. A command that is refused leaves no trace and the others stand.
/// </summary>
internal sealed class Batches(FeatureIndex features, ServerOptions options, ILogger<Batches> log) : IFeature
{
    private const int LongestName = 100;

    /// <summary>An event may begin or end while a player is asked whether he pays, and he may think about it for a while.</summary>
    private static readonly TimeSpan AnswerTime = TimeSpan.FromMinutes(10);

    [Call("commands")]
    public object ExecuteBatch(Turn turn, [Unexamined] JsonElement[] batch, string batchId)
    {
        turn.Session.RequireAccount();
        if (batch.Length > BatchSize.Most) throw new Refusal($"{batch.Length} commands are too many for one batch.");
        return new { BatchId = batchId, Batch = Array.ConvertAll(batch, command => Answer(turn, command)) };
    }

    private CommandResult Answer(Turn turn, JsonElement command)
    {
        if (command.ValueKind != JsonValueKind.Object || !Examination.IsReadable(command))
            return Refused("", paid: false, new Refusal("This is no command."));
        var name = command.TryGetProperty("command_name", out var sent) && sent.ToString() is { Length: <= LongestName } text ? text : "";
        var paid = command.TryGetProperty("price_payed", out _);
        try
        {
            try { return Attempt(TimeSpan.Zero); }
            catch (Refusal refusal) when (refusal.IsAboutPrice) { return Attempt(AnswerTime); }
        }
        catch (Exception error) { return Refused(name, paid, error); }

        CommandResult Attempt(TimeSpan askedBefore) => turn.Documents.Attempt(() =>
        {
            var result = Execute(turn, name, command, askedBefore);
            return new CommandResult(name, true, Wire.Element(paid ? new { Result = 0, Data = result } : result));
        });
    }

    private object? Execute(Turn turn, string name, JsonElement command, TimeSpan askedBefore)
    {
        var handler = features.FindCommand(name) ?? throw new Refusal($"There is no command \"{name}\".");
        var time = PlayerClock.TimeOfDeed(turn.Player, Read<DateTimeOffset?>(command, "client_time") ?? turn.Now);
        return handler.Invoke(turn with { Now = time, AskedAt = time - askedBefore, ParkId = Read<string>(command, "park_id") }, command);
    }

    /// <summary>
    /// A paid command tells what was lacking; the client then puts itself right, and has its own words for the player. Those of the log are
    /// for developers. Any other refusal ends the client's run.
    /// </summary>
    private CommandResult Refused(string name, bool paid, Exception error)
    {
        var refusal = Refusal.For(error);
        if (error != refusal) log.LogError(error, "The command \"{Command}\" failed.", name);
        else if (!refusal.IsExpected) log.LogWarning("The command \"{Command}\" was refused: {Reason}", name, refusal.Message);
        return paid && !refusal.IsExpected
            ? new CommandResult(name, true, Wire.Element(new
            {
                Result = 1, ErrorReason = refusal.Failure, Exception = options.Developer ? refusal.Message : null,
            }))
            : new CommandResult(name, false, Wire.Element(new { Reason = refusal.Message }));
    }

    /// <summary>One of the keys that any command may have.</summary>
    private static T? Read<T>(JsonElement command, string key) =>
        command.TryGetProperty(key, out var value) && value.ValueKind != JsonValueKind.Null
            ? (T?)Examination.Read(value, typeof(T), key) : default;

    private sealed record CommandResult(string Action, bool Success, JsonElement Data);
}
