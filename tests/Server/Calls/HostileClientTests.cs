/*
 * Lists the commands and calls that the server's features register, builds JSON for their keys
 * from the declared types, and sends it to a running server. Targets finds what there is to send,
 * IllFormed and Sample make the values, Write joins them, and Send returns the refusal together
 * with whether anything was committed. The two sweeping tests collect faults instead of stopping
 * at the first, so one run names them all. A refusal for Refusal.OwnMistake counts as a failure of
 * the server, and so does a refusal that has stored something. The other two tests hold batches to
 * their rules.
 */
using System.ComponentModel.DataAnnotations;
using System.Reflection;
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization.Metadata;
using Halvorn.Fennic.Rules.Commands;
using Halvorn.Fennic.Server;
using Halvorn.Fennic.Server.Calls;
using Halvorn.Fennic.Server.Json;
using Halvorn.Fennic.Server.Storage;
using Microsoft.Data.Sqlite;
using Microsoft.Extensions.Configuration;
using Microsoft.Extensions.DependencyInjection;

namespace Halvorn.Tests.Server.Calls;

/// <summary>
/// Finds every command and call that a player can send, and sends each as no game would. A new one is tried from the day it is written.
/// </summary>
public sealed class HostileClientTests : TestServer
{
    /// <summary>
    /// The JSON escape for the first half of a surrogate pair. It passes as JSON syntax, but no
    /// valid text can be made of it.
    /// </summary>
    private const string HalfACharacter = "\"\\ud800\"";

    private readonly List<string> faults = [];

    /// <summary>Only then do refused payments say why.</summary>
    protected override bool Developer => true;

    public HostileClientTests()
    {
        // Thousands of refusals would bury the trace of the one failure.
        var settings = (IConfigurationRoot)Server.Services.GetRequiredService<IConfiguration>();
        settings["Logging:LogLevel:Default"] = "Error";
        // Setting a key raises no change by itself; Reload tells listeners such as the log filters
        // to read the settings again.
        settings.Reload();
    }

    [Fact]
    public async Task What_is_ill_formed_is_refused_by_its_key_and_leaves_no_trace()
    {
        var client = await Play();
        using var disk = OpenDatabase();
        foreach (var target in Targets())
        foreach (var key in target.Keys)
        foreach (var value in IllFormed(key))
        {
            // One key is spoilt at a time while the others hold sound samples, so the refusal can
            // be laid to that key.
            var (refusal, wrote) = await Send(client, disk, target, other => other == key ? value : Sample(other, "word", 1));
            // The refusal has to name the key in quotes. Values with half a character are excused
            // from this, but must be refused all the same.
            var named = refusal?.Contains($"\"{key.Name}\"") == true || value?.Contains(HalfACharacter) == true;
            if (refusal is null or Refusal.OwnMistake || !named || wrote)
                faults.Add($"{target.Name} with {key.Name} = {Short(value)}: {refusal ?? "accepted"}{(wrote ? ", and stored" : "")}");
        }
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    /// <summary>Some of these are sound, such as a name that looks like an id. So it is the outcome that is judged.</summary>
    [Fact]
    public async Task Large_numbers_and_the_ids_of_others_bring_no_failure_no_riches_and_no_harm()
    {
        var victim = await Play("victim");
        var foreign = await IdsOf(victim);
        // IdsOf puts the player's own id first, and DocumentsOf needs exactly that one as the
        // owner.
        var untouched = DocumentsOf(foreign[0]);
        using var disk = OpenDatabase();
        foreach (var target in Targets())
        {
            // Each target gets a player of its own, so that what one of them spends or wins
            // doesn't show in the balance of the next.
            var client = await Play(target.Name);
            var own = await IdsOf(client);
            // All texts of a message get the same id, and all numbers the same number. Four times
            // 1,073,741,825 is 2^32 + 4, which wraps to 4 in 32 bits, so a sum that overflows
            // could pass for a small one.
            foreach (var text in (string[])[.. own, .. foreign, "", "park_main"])
            foreach (var number in (int[])[0, 30, 30_000_000, 1_073_741_825, int.MaxValue])
            {
                var (refusal, wrote) = await Send(client, disk, target, key => Sample(key, text, number));
                // Being accepted is no fault by itself; what an accepted message did is judged
                // below by the balance and by the victim's documents.
                if (refusal is Refusal.OwnMistake || refusal is not null && wrote)
                    faults.Add($"{target.Name} with \"{text}\" and {number}: {refusal}{(wrote ? ", and stored" : "")}");
                // It may have closed the account or left it.
                if (wrote && !target.IsCommand) await client.Login();
            }
            var user = await client.User();
            var riches = user["balance"]!.AsObject().Select(money => money.Value).Append(user["current_xp"]);
            if (riches.Any(sum => (long)sum! is < 0 or > 100_000))
                faults.Add($"{target.Name} leaves {user["balance"]!.ToJsonString()} and {user["current_xp"]} experience");
            if (DocumentsOf(foreign[0]) is var now && now != untouched) faults.Add($"{target.Name} changes another player");
            // The new state becomes the measure, so a change is laid to the target that made it
            // and not to all that follow.
            untouched = now;
        }
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    [Theory]
    [InlineData("7")]
    [InlineData("null")]
    [InlineData("""{"command_name":7}""")]
    [InlineData("""{"command_name":"\ud800"}""")]
    [InlineData("""{"command_name":"visitorsChanged","\ud800":1}""")]
    [InlineData("""{"command_name":"visitorsChanged","client_time":"7"}""")]
    [InlineData("""{"command_name":"visitorsChanged","client_time":9223372036854775807}""")]
    [InlineData("""{"command_name":"visitorsChanged","park_id":0}""")]
    [InlineData("""{"command_name":"saveSettings","settings":{"a":1,"a":2}}""")]
    [InlineData("""{"command_name":"saveSettings","settings":{"a":[[[[[[[[[[[[[[[[[[[[]]]]]]]]]]]]]]]]]]]]}}""")]
    public async Task What_is_no_command_is_refused_alone(string junk)
    {
        var client = await Play();
        var sound = client.Command("setLoginPassword", new { login = "Ada" }).ToJsonString();

        // The junk goes first, so the sound command behind it shows that the rest of the batch is
        // still carried out.
        var results = (await client.CallWithJson("commands", "executeBatch", [$"[{junk},{sound}]", "\"batch\""]))!["batch"]!;

        Assert.False((bool)results[0]!["success"]!);
        Assert.NotEqual(Refusal.OwnMistake, (string)results[0]!["data"]!["reason"]!);
        Assert.Equal("Ada", (string)(await client.User())["login"]!);
    }

    [Fact]
    public async Task Nobody_keeps_the_others_waiting_with_an_endless_batch()
    {
        var client = await Play();
        JsonObject[] Deeds(int count) => [.. Enumerable.Range(0, count).Select(_ => client.Command("visitorsChanged"))];
        Assert.All(await client.Execute(Deeds(BatchSize.Most)), result => Assert.True((bool)result["success"]!));
        // One command too many fails the whole call, whereas an ill-formed one only gets a failed
        // result of its own.
        await Assert.ThrowsAsync<ServerError>(() => client.Execute(Deeds(BatchSize.Most + 1)));
    }

    private List<Target> Targets()
    {
        // The index is filled anew with developer: false, although this server runs with Developer
        // on, because the list is meant to hold what players can send.
        var index = new FeatureIndex();
        foreach (var feature in FeatureIndex.Features) index.Add((IFeature)Server.Services.GetRequiredService(feature), developer: false);
        List<Target> all =
        [
            .. index.Commands.Select(command => new Target(command.Key, true, KeysOf(command.Value))),
            .. index.Calls.Select(call => new Target(call.Key, false, KeysOf(call.Value))),
        ];
        // Guards against an empty list: without targets or keys the loops would send nothing, and
        // the tests would pass.
        Assert.Contains(all, target => target.Name == "updateBuilding" && target.Keys.Exists(key => key.Name == "cell_x"));
        return all;
    }

    /// <summary>
    /// A parameter that takes the whole message is replaced by the members of its record; any other
    /// is one key by itself.
    /// </summary>
    private static List<Key> KeysOf(Handler handler) =>
    [
        .. handler.Sent.SelectMany(parameter => parameter.TakesWhole
            ? MembersOf(parameter.Info.ParameterType)
            : [new Key(parameter.Key, parameter.Info.ParameterType, parameter.Optional, parameter.Info)]),
    ];

    /// <summary>
    /// Names come from the serializer's own options, so they match what is read from the wire.
    /// Members without a constructor parameter are no keys, and a default value or a nullable
    /// parameter makes a key optional.
    /// </summary>
    private static IEnumerable<Key> MembersOf(Type record) =>
        from member in Wire.Options.GetTypeInfo(record).Properties
        let parameter = member.AssociatedParameter
        where parameter is not null
        select new Key(member.Name, member.PropertyType, parameter.HasDefaultValue || parameter.IsNullable, parameter.AttributeProvider!);

    /// <summary>As JSON; null leaves the key out.</summary>
    private static List<string?> IllFormed(Key key)
    {
        // A required key must be refused both when it is missing and when it is null; for an
        // optional one neither is tried.
        List<string?> values = key.Optional ? [] : [null, "null"];
        if (key.Declared.IsDefined(typeof(UnexaminedAttribute), false)) return [.. values, "7"];
        values.Add(HalfACharacter);
        var (type, info) = (key.Plain, Wire.Options.GetTypeInfo(key.Plain));
        // A text that declares no MaxLength must still refuse 70,000 letters. One that does has a
        // limit of its own, so half a character takes the place of the long text.
        var endless = key.Declared.IsDefined(typeof(MaxLengthAttribute), false) ? HalfACharacter : $"\"{new string('x', 70_000)}\"";
        if (key.IsFreeJson) return [.. values, $$"""{"a":{{endless}}}"""];
        if (type == typeof(string)) return [.. values, "7", "[]", "{}", endless];
        if (type == typeof(bool)) return [.. values, "7", "\"yes\"", "[]"];
        if (type.IsEnum) return [.. values, "-7777", "\"7777\"", "\"nonsense\"", "[]"];
        // Numbers end up here. As -1 may lie within a declared range, a key with a range gets
        // -1e18 instead; 1e300 is beyond a long, and 1e999 beyond a double.
        if (info.Kind == JsonTypeInfoKind.None)
            return [.. values, key.Range is null ? "-1" : "-1e18", "1e300", "1e999", $"{long.MaxValue}", "\"7\"", "[]"];
        // Null is a sound element where the elements are free JSON, so it is tried only where they
        // are not.
        if (info.Kind == JsonTypeInfoKind.Enumerable && !(key with { Type = info.ElementType! }).IsFreeJson) values.Add("[null]");
        if (info.Kind == JsonTypeInfoKind.Dictionary && !(key with { Type = info.ElementType! }).IsFreeJson) values.Add("""{"0":null}""");
        return [.. values, "7", "\"word\"", info.Kind == JsonTypeInfoKind.Enumerable ? "{}" : "[]"];
    }

    /// <summary>A well-formed value in which every text and every number is the given one.</summary>
    private static string Sample(Key key, string text, int number)
    {
        var (type, info) = (key.Plain, Wire.Options.GetTypeInfo(key.Plain));
        if (key.IsFreeJson) return type == typeof(JsonArray) ? "[]" : "{}";
        if (type == typeof(string)) return $"\"{text}\"";
        if (type == typeof(bool)) return "true";
        if (type.IsEnum) return $"\"{Enum.GetNames(type)[0]}\"";
        // The discriminator goes right behind the opening brace, because System.Text.Json by
        // default wants it ahead of the other members.
        if (info.PolymorphismOptions is { DerivedTypes: [var kind, ..] } kinds)
            return Of(kind.DerivedType).Replace("{", $"{{\"{kinds.TypeDiscriminatorPropertyName}\":\"{kind.TypeDiscriminator}\",");
        // A dictionary's key is made like a value and stripped of its quotes, since the name gets
        // its own: the number 30 and the text "30" both become "30". A number outside the declared
        // range gives way to the minimum.
        return info.Kind switch
        {
            JsonTypeInfoKind.Enumerable => $"[{Of(info.ElementType!)}]",
            JsonTypeInfoKind.Dictionary => $"{{\"{Of(info.KeyType!).Trim('"')}\":{Of(info.ElementType!)}}}",
            JsonTypeInfoKind.Object => Write(MembersOf(type), member => Sample(member, text, number)),
            _ when key.Range is { } range && !range.IsValid(number) => $"{range.Minimum}",
            _ => $"{number}",
        };

        // The part keeps the attributes of the outer key, so a range declared on a list also
        // bounds its elements.
        string Of(Type part) => Sample(key with { Type = part }, text, number);
    }

    private static string Write(IEnumerable<Key> keys, Func<Key, string?> value) =>
        $"{{{string.Join(',', from key in keys let json = value(key) where json is not null select $"\"{key.Name}\":{json}")}}}";

    private static async Task<(string? Refusal, bool Wrote)> Send(
        TestClient client, SqliteConnection disk, Target target, Func<Key, string?> value)
    {
        // SQLite changes data_version on a connection when another connection commits, and its
        // values compare only within one connection. So the caller keeps disk open and writes
        // nothing through it.
        using var commits = new SqliteCommand("PRAGMA data_version", disk);
        var before = commits.ExecuteScalar();
        // Stays null if the message is accepted. Of a ServerError, the text behind the first space
        // is kept, or all of it if there is no space.
        string? refusal = null;
        try
        {
            // A command names its keys, but a call passes its parameters by position. The list of
            // a call therefore ends at the first key that is left out, and that is the key the
            // refusal has to name.
            if (target.IsCommand)
            {
                // A target without keys is written as "{}", so the inserted name leaves ",}"
                // behind, which Replace mends.
                var command = Write(target.Keys, value).Insert(1, $"\"command_name\":\"{target.Name}\",").Replace(",}", "}");
                var result = (await client.CallWithJson("commands", "executeBatch", [$"[{command}]", "\"batch\""]))!["batch"]![0]!;
                var data = result["data"] as JsonObject;
                // A paid command is refused within a success.
                refusal = (bool)result["success"]! ? (string?)data?["exception"] : (string?)data?["reason"] ?? "refused";
            }
            else
                await client.CallWithJson(
                    target.Name.Split('/')[0], target.Name.Split('/')[1], target.Keys.Select(value).TakeWhile(json => json is not null)!);
        }
        catch (ServerError error) { refusal = error.Message[(error.Message.IndexOf(' ') + 1)..]; }
        return (refusal, !Equals(before, commits.ExecuteScalar()));
    }

    /// <summary>The player's own first, then those of his park and of one thing of each kind.</summary>
    private static async Task<string[]> IdsOf(TestClient client)
    {
        var user = await client.User();
        var park = (await client.Call("park", "getAllParksOfUser", "me"))!["parks"]![0]!.AsObject();
        var lists = park.Select(member => member.Value).Append(user["warehouse"]).OfType<JsonArray>();
        // The first thing of each list stands for its kind. Empty lists, and things whose id isn't
        // an object, drop out here.
        var things = lists.Select(list => list.OfType<JsonObject>().FirstOrDefault()?["_id"]).OfType<JsonObject>();
        return [(string)user["_id"]!, (string)park["_id"]!, .. things.Select(id => (string)id["$oid"]!)];
    }

    private string DocumentsOf(string player)
    {
        var kinds = Server.Services.GetRequiredService<DocumentKinds>();
        // Kinds that others may write change rightfully, so they are left out; a change in what
        // remains is harm.
        var own = ((string)Sql($"SELECT group_concat(kind) FROM documents WHERE owner = '{player}'")!).Split(',')
            .Where(kind => !kinds.Find(kind)!.OthersMayWrite).Select(kind => $"'{kind}'");
        return (string)Sql($"SELECT group_concat(body) FROM documents WHERE owner = '{player}' AND kind IN ({string.Join(',', own)})")!;
    }

    private static string Short(string? value) => value is { Length: > 30 } ? $"{value[..30]}..." : value ?? "nothing";

    private sealed record Target(string Name, bool IsCommand, List<Key> Keys);

    private sealed record Key(string Name, Type Type, bool Optional, ICustomAttributeProvider Declared)
    {
        public Type Plain => Nullable.GetUnderlyingType(Type) ?? Type;
        /// <summary>
        /// Keys of these types take JSON of any shape, so IllFormed tries no wrong types on them,
        /// only null, broken text and too much text.
        /// </summary>
        public bool IsFreeJson => Plain == typeof(JsonElement) || Plain == typeof(object) || Plain.IsAssignableTo(typeof(JsonNode));
        public RangeAttribute? Range => Declared.GetCustomAttributes(false).OfType<RangeAttribute>().FirstOrDefault();
    }
}
