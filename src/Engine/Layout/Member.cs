/*
 * Wraps a property or field by reflection, so that the settings a Blueprint runs can fill either
 * in the same way.
 */
using System.Collections;
using System.Reflection;

namespace Halvorn.Engine.Layout;

/// <summary>A property or field that content files may set.</summary>
internal sealed class Member(MemberInfo info)
{
    public string Name => info.Name;
    /// <summary>
    /// Anything but a property or a field fails on this cast.
    /// </summary>
    public Type Type { get; } = info is PropertyInfo property ? property.PropertyType : ((FieldInfo)info).FieldType;
    public bool IsWords { get; } = info.IsDefined(typeof(WordsAttribute));
    public bool IsIconName { get; } = info.IsDefined(typeof(IconNameAttribute));

    /// <summary>What it holds many of.</summary>
    public Type? ItemType => Members.IsList(Type) ? Type.GetGenericArguments()[0] : null;

    public void Set(object owner, object? value)
    {
        if (info is PropertyInfo property) property.SetValue(owner, value);
        else ((FieldInfo)info).SetValue(owner, value);
    }

    public void Add(object owner, object item)
    {
        var list = (IList?)(info is PropertyInfo property ? property.GetValue(owner) : ((FieldInfo)info).GetValue(owner));
        // A missing list is made and stored first. A property without a setter must hold its list
        // already, or Set throws.
        if (list is null) Set(owner, list = (IList)Activator.CreateInstance(Type)!);
        list.Add(item);
    }
}
