using Halvorn.Fennic.Server.Json;
using Halvorn.Fennic.Server.Sessions;
using System.Collections;
using System.Reflection;
using System.Text.Json;

namespace Halvorn.Fennic.Server.Calls;

/// <summary>
/// A feature's method as the server calls it. Player, session and documents come from the turn; every other parameter from the message, by
/// its place in a call's list or by its key in an object. A parameter marked [AsParameters] takes the whole object. What comes from a
/// client passes the <see cref="Examination"/> first.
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
        var fromClient = method.IsDefined(typeof(CallAttribute)) || method.IsDefined(typeof(CommandAttribute));
        // The first in a call's list is the name of the message.
        var place = 1;
        parameters = [.. method.GetParameters().Select(info => new Parameter(info, Parameter.IsFromTurn(info.ParameterType) ? -1 : place++)
        {
            Optional = info.HasDefaultValue || nullability.Create(info).WriteState == NullabilityState.Nullable,
            Examined = fromClient && !info.IsDefined(typeof(UnexaminedAttribute)),
        })];
    }

    /// <summary>"GetUser" is "getUser" to the client.</summary>
    public string WireName => char.ToLowerInvariant(method.Name[0]) + method.Name[1..];

    /// <summary>The parameters that the message fills.</summary>
    public IEnumerable<Parameter> Sent => parameters.Where(parameter => parameter.Place >= 0);

    /// <param name="player">Whom it concerns, if not the one who speaks.</param>
    public object? Invoke(Turn? turn, JsonElement message = default, Player? player = null, ReportedIds? reported = null)
    {
        var arguments = new object?[parameters.Length];
        for (var i = 0; i < arguments.Length; i++) arguments[i] = parameters[i].Read(turn, message, player, reported);
        try { return method.Invoke(feature, BindingFlags.DoNotWrapExceptions, null, arguments, null); }
        catch (OverflowException) { throw new Refusal("A number is too large."); }
    }

    /// <summary>What the client reads when it expects the refusal.</summary>
    public object AnswerFor(Refusal refusal) =>
        method.ReturnType == typeof(string) ? refusal.Message
        : method.ReturnType == typeof(bool) ? false
        : method.ReturnType.IsAssignableTo(typeof(IEnumerable)) ? Array.Empty<object>()
        : new { Result = refusal.Message };

    internal sealed record Parameter(ParameterInfo Info, int Place)
    {
        public string Key { get; } = Wire.Key(Info.Name!);
        public bool TakesWhole { get; } = Info.IsDefined(typeof(AsParametersAttribute));
        public bool Optional { get; init; }
        public bool Examined { get; init; }

        public static bool IsFromTurn(Type type) =>
            type == typeof(Turn) || type == typeof(Player) || type == typeof(Session) || type == typeof(Documents)
                || type == typeof(ReportedIds);

        public object? Read(Turn? turn, JsonElement message, Player? player, ReportedIds? reported)
        {
            var type = Info.ParameterType;
            if (type == typeof(Turn)) return turn;
            if (type == typeof(Player)) return player ?? turn!.Player;
            if (type == typeof(Session)) return turn!.Session;
            if (type == typeof(Documents)) return turn!.Documents;
            if (type == typeof(ReportedIds)) return reported ?? ReportedIds.None;
            if (Find(message) is not { ValueKind: not JsonValueKind.Null } value)
                return Optional ? Info.HasDefaultValue ? Info.DefaultValue : null : throw Examination.Missing(Key);
            return Examined ? Examination.Read(value, type, Key, Info) : Examination.ReadUnexamined(value, type, Key);
        }

        private JsonElement? Find(JsonElement message)
        {
            if (TakesWhole) return message;
            if (message.ValueKind == JsonValueKind.Array) return Place < message.GetArrayLength() ? message[Place] : null;
            return message.ValueKind == JsonValueKind.Object && message.TryGetProperty(Key, out var value) ? value : null;
        }
    }
}
