using System.ComponentModel;
using System.Reflection;

namespace Halvorn.Fennic.Debug.Editor;

/// <summary>
/// Tells the content editor which values a member may take, and that it takes no others. What stands in the content's tables only the
/// editor knows: it installs a hook for each list of them. The game never asks.
/// </summary>
public abstract class ValueListConverter : StringConverter
{
    public sealed override bool GetStandardValuesSupported(ITypeDescriptorContext? context) => true;

    public sealed override bool GetStandardValuesExclusive(ITypeDescriptorContext? context) => true;

    public sealed override StandardValuesCollection GetStandardValues(ITypeDescriptorContext? context) => new(GetValues(context).ToList());

    /// <summary>In the order in which they are offered. Null stands for no value.</summary>
    protected abstract IEnumerable<string?> GetValues(ITypeDescriptorContext? context);

    /// <summary>How the member that is being edited is marked.</summary>
    protected static IEnumerable<T> Annotations<T>(ITypeDescriptorContext? context) where T : Attribute =>
        context?.PropertyDescriptor is { } member
            ? member.ComponentType.GetMember(member.Name).SelectMany(static found => found.GetCustomAttributes<T>(inherit: false))
            : [];

    /// <summary>The names of all classes of a kind of which there can be objects.</summary>
    protected static IEnumerable<string> ClassesOf(Type kind)
    {
        var names = new List<string>();
        try
        {
            foreach (var module in AppDomain.CurrentDomain.GetAssemblies())
                names.AddRange(module.GetTypes().Where(type => type is { IsClass: true, IsAbstract: false } && type.IsAssignableTo(kind))
                    .Select(static type => type.Name));
        }
        catch (ReflectionTypeLoadException)
        {
            // What was found before is still of use.
        }
        return names.Order();
    }
}
