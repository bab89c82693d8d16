using System.Collections.Concurrent;
using System.Reflection;

namespace Halvorn.Engine.Layout;

/// <summary>What content files may set and call on a class. Found once for each.</summary>
internal sealed class Members
{
    private const BindingFlags Open = BindingFlags.Public | BindingFlags.Instance;

    private static readonly ConcurrentDictionary<Type, Members> Known = [];
    private static readonly ConcurrentDictionary<(Type Type, string Name), MethodInfo?> Operations = [];

    private readonly Dictionary<string, Member> members = new(StringComparer.OrdinalIgnoreCase);
    private readonly Dictionary<string, EventInfo> events = new(StringComparer.OrdinalIgnoreCase);
    private readonly Type type;

    private Members(Type type)
    {
        this.type = type;
        foreach (var property in type.GetProperties(Open))
            if (property.SetMethod?.IsPublic == true || IsList(property.PropertyType)) members[property.Name] = new Member(property);
        foreach (var field in type.GetFields(Open))
            if (!field.IsInitOnly) members[field.Name] = new Member(field);
        foreach (var raised in type.GetEvents(Open)) events[raised.Name] = raised;
        Words = members.Values.FirstOrDefault(member => member.IsWords);
        Template = members.Values.FirstOrDefault(member => member.Type == typeof(Template));
    }

    /// <summary>What "key" sets.</summary>
    public Member? Words { get; }

    /// <summary>What a template without a name fills.</summary>
    public Member? Template { get; }

    public static Members Of(Type type) => Known.GetOrAdd(type, static type => new Members(type));

    /// <summary>By its name, or as files write it: min-size for MinSize.</summary>
    public Member? Find(string name) => members.GetValueOrDefault(name.Replace("-", ""));

    /// <summary>Only this one is asked for its type: the answer takes up memory for each class that has it.</summary>
    public EventInfo? Event(string name) =>
        events.GetValueOrDefault(name.Replace("-", "")) is { } raised && raised.EventHandlerType == typeof(Action) ? raised : null;

    /// <summary>Looked for by its name: a list of all methods would take much memory for each class.</summary>
    public MethodInfo? Operation(string name) => Operations.GetOrAdd((type, name), static key =>
        key.Type.GetMember(key.Name, MemberTypes.Method, Open).Cast<MethodInfo>()
            .FirstOrDefault(static method => method.IsDefined(typeof(OperationAttribute), true)));

    /// <summary>The list that takes parts of a class, given by its name.</summary>
    public Member? ListFor(string part, out Type? type)
    {
        type = null;
        foreach (var member in members.Values)
            if (member.ItemType is { } item && (type = Classes.Find(part, item)) is not null) return member;
        return null;
    }

    internal static bool IsList(Type type) => type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>);
}
