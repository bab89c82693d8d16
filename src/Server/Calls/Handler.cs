using System.Reflection;
using System.Text.Json;
using Halvorn.Fennic.Server.Json;
using Halvorn.Fennic.Server.Sessions;
using Halvorn.Fennic.Server.Storage;

namespace Halvorn.Fennic.Server.Calls;

/// <summary>
/// A feature's method as the server calls it. Player, session and documents come from the turn; every other parameter from the message, by
/// its place in a list or by its key in an object. A parameter marked [AsParameters] takes the whole object.
/// </summary>
internal sealed class Handler
{
    private readonly IFeature feature;
    private readonly MethodInfo method;
    private readonly Parameter[] parameters;

    public Handler(IFeature feature, MethodInfo method)
    {
        this.feature = feature;
        this.method = method;
        var nullability = new NullabilityInfoContext();
        var place = 0;
        parameters = [.. method.GetParameters().Select(info => new Parameter(
            info, Wire.Key(info.Name!), Parameter.IsFromTurn(info.ParameterType) ? -1 : place++,
            info.HasDefaultValue || nullability.Create(info).WriteState == NullabilityState.Nullable))];
    }

    /// <summary>"GetUser" is "getUser" to the client.</summary>
    public string WireName => char.ToLowerInvariant(method.Name[0]) + method.Name[1..];

    /// <param name="player">Whom it concerns, if not the one who speaks.</param>
    public object? Invoke(Turn? turn, JsonElement message = default, Player? player = null, ReportedIds? reported = null)
    {
        var arguments = new object?[parameters.Length];
        for (var i = 0; i < arguments.Length; i++) arguments[i] = parameters[i].Read(turn, message, player, reported);
        return method.Invoke(feature, BindingFlags.DoNotWrapExceptions, null, arguments, null);
    }

    private sealed record Parameter(ParameterInfo Info, string Key, int Place, bool Optional)
    {
        public static bool IsFromTurn(Type type) =>
            type == typeof(Turn) || type == typeof(Player) || type == typeof(Session) || type == typeof(Documents)
                || type == typeof(ReportedIds);

        public object? Read(Turn? turn, JsonElement message, Player? player, ReportedIds? reported)
        {
            if (Info.ParameterType == typeof(Turn)) return turn;
            if (Info.ParameterType == typeof(Player)) return player ?? turn!.Player;
            if (Info.ParameterType == typeof(Session)) return turn!.Session;
            if (Info.ParameterType == typeof(Documents)) return turn!.Documents;
            if (Info.ParameterType == typeof(ReportedIds)) return reported ?? ReportedIds.None;
            if (Find(message) is not { ValueKind: not JsonValueKind.Null } value)
                return Optional ? Info.HasDefaultValue ? Info.DefaultValue : null : throw new Refusal($"\"{Key}\" is missing.");
            try { return value.Deserialize(Info.ParameterType, Wire.Options); }
            catch (JsonException) { throw new Refusal($"\"{Key}\" does not fit."); }
        }

        private JsonElement? Find(JsonElement message)
        {
            if (Info.IsDefined(typeof(AsParametersAttribute))) return message;
            if (message.ValueKind == JsonValueKind.Array) return Place < message.GetArrayLength() ? message[Place] : null;
            return message.ValueKind == JsonValueKind.Object && message.TryGetProperty(Key, out var value) ? value : null;
        }
    }
}
