using System.Collections.Concurrent;
using System.Reflection;

namespace Halvorn.Engine.Layout;

/// <summary>What content files may set and call on a class. Found once for each.</summary>
internal sealed class Members
{
    private static readonly ConcurrentDictionary<Type, Members> Known = [];

    private readonly Dictionary<string, Member> members = new(StringComparer.OrdinalIgnoreCase);
    private readonly Dictionary<string, EventInfo> events = new(StringComparer.OrdinalIgnoreCase);
    private readonly Dictionary<string, MethodInfo> operations = [];

    private Members(Type type)
    {
        const BindingFlags open = BindingFlags.Public | BindingFlags.Instance;
        foreach (var property in type.GetProperties(open))
        {
            if (property.GetIndexParameters().Length > 0) continue;
            if (property.SetMethod?.IsPublic == true || IsList(property.PropertyType)) members[property.Name] = new Member(property);
        }
        foreach (var field in type.GetFields(open))
            if (!field.IsInitOnly) members[field.Name] = new Member(field);
        foreach (var raised in type.GetEvents(open))
            if (raised.EventHandlerType == typeof(Action)) events[raised.Name] = raised;
        foreach (var method in type.GetMethods(open))
            if (method.IsDefined(typeof(OperationAttribute), true)) operations.TryAdd(method.Name, method);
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

    public EventInfo? Event(string name) => events.GetValueOrDefault(name.Replace("-", ""));

    public MethodInfo? Operation(string name) => operations.GetValueOrDefault(name);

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
