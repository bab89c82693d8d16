/*
 * Turns the marked methods of features into tables of handlers that the rest of the server looks
 * up. Add walks a feature's own methods, wraps each marked one in a Handler and files it by the
 * kind of mark. Calls, commands, actions, conditions and keys go into dictionaries, where a second
 * Add of a name throws; the other kinds go into lists, which take any number. The collections have
 * no lock, so adding must be over before several threads look things up.
 */
using System.Reflection;
using Halvorn.Fennic.Server.Json;

namespace Halvorn.Fennic.Server.Calls;

/// <summary>Everything that the features answer, by name. Two methods for one name end the start.</summary>
internal sealed class FeatureIndex
{
    /// <summary>
    /// Only calls are found whatever their case; the other dictionaries need the exact spelling.
    /// </summary>
    private readonly Dictionary<string, Handler> calls = new(StringComparer.OrdinalIgnoreCase);
    private readonly Dictionary<string, Handler> commands = [], actions = [], userRecord = [], refresh = [];
    /// <summary>
    /// The value is nullable so that a lookup of an unknown type yields null and not a pair of
    /// nulls.
    /// </summary>
    private readonly Dictionary<string, (ConditionAttribute Mark, Handler Handler)?> conditions = [];
    private readonly List<(TemplatesAttribute Set, Handler Handler)> templates = [];
    private readonly List<Handler> newPlayer = [], closingAccount = [], serverStart = [], texts = [];

    /// <summary>By "service/method".</summary>
    public IReadOnlyDictionary<string, Handler> Calls => calls;

    public IReadOnlyDictionary<string, Handler> Commands => commands;
    public IReadOnlyDictionary<string, Handler> UserRecord => userRecord;
    public IReadOnlyDictionary<string, Handler> Refresh => refresh;
    public IEnumerable<(TemplatesAttribute Set, Handler Handler)> Templates => templates;
    public IEnumerable<Handler> NewPlayer => newPlayer;
    public IEnumerable<Handler> ClosingAccount => closingAccount;
    public IEnumerable<Handler> ServerStart => serverStart;
    public IEnumerable<Handler> Texts => texts;

    /// <summary>The classes that are features.</summary>
    public static IEnumerable<Type> Features { get; } =
    [
        .. typeof(IFeature).Assembly.GetTypes()
            .Where(type => type is { IsClass: true, IsAbstract: false } && type.IsAssignableTo(typeof(IFeature))),
    ];

    public Handler? FindCall(string service, string method) => calls.GetValueOrDefault($"{service}/{method}");
    public Handler? FindCommand(string name) => commands.GetValueOrDefault(name);
    public Handler? FindAction(string type) => actions.GetValueOrDefault(type);

    public (ConditionAttribute Mark, Handler Handler)? FindCondition(string type) => conditions.GetValueOrDefault(type);

    public void Add(IFeature feature, bool developer)
    {
        // DeclaredOnly leaves out inherited methods, which would otherwise come up again for each
        // subclass and clash by name.
        const BindingFlags own =
            BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        // The compiler adds methods and attributes of its own, for local functions among others.
        foreach (var method in feature.GetType().GetMethods(own))
        foreach (var attribute in method.GetCustomAttributes().Where(mark => mark.GetType().Assembly == typeof(IFeature).Assembly))
        {
            // The method is left out under all its marks, so its name stays unknown: Switchboard
            // then refuses such a call like one that doesn't exist.
            if (!developer && method.IsDefined(typeof(DeveloperAttribute))) continue;
            var handler = new Handler(feature, method);
            // A method with two command marks comes through here twice and gets a handler under
            // each name. A mark without a case, such as the developer one, adds nothing.
            switch (attribute)
            {
                case CallAttribute call: calls.Add($"{call.Service}/{call.Name ?? handler.WireName}", handler); break;
                case CommandAttribute command: commands.Add(command.Name ?? handler.WireName, handler); break;
                // A method GrantXp without a name of its own answers to "GrantXpAction", the type
                // that an Entry carries.
                case ActionAttribute action: actions.Add(action.Name ?? $"{method.Name}Action", handler); break;
                case ConditionAttribute condition: conditions.Add($"{method.Name}Condition", (condition, handler)); break;
                case UserRecordAttribute record: userRecord.Add(record.Key ?? Wire.Key(method.Name), handler); break;
                case RefreshAttribute news: refresh.Add(news.Key ?? Wire.Key(method.Name), handler); break;
                case ServerStartAttribute: serverStart.Add(handler); break;
                case TextsAttribute: texts.Add(handler); break;
                case NewPlayerAttribute: newPlayer.Add(handler); break;
                case ClosingAccountAttribute: closingAccount.Add(handler); break;
                case TemplatesAttribute set: templates.Add((set, handler)); break;
            }
        }
    }
}
