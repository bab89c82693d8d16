/*
 * Makes an object of a class that the tester picks by name, and sets its properties from typed
 * text. Classes is gathered once for each T; Print narrows it by Offers and the filter and passes
 * a new choice to Select, which creates the object and an empty text for each special property.
 * Print then writes a field for each text and has Fill convert those that changed.
 */
using Halvorn.Engine.Sketching;
using Halvorn.Fennic.Debug.Overlay;
using Halvorn.Fennic.Progress.Actions;
using System.Globalization;
using System.Reflection;

namespace Halvorn.Fennic.Debug.Pages;

/// <summary>Lets testers choose one of the classes of a kind, and fill in what is special to it.</summary>
/// <param name="heading">Stands above the fields.</param>
internal sealed class ClassEditor<T>(string heading) where T : class
{
    private const float ListHeight = 220;

    /// <summary>
    /// Searches only the assembly that declares T. Classes without an empty constructor are left
    /// out because Select could not create them.
    /// </summary>
    private static readonly Type[] Classes =
    [
        .. typeof(T).Assembly.GetTypes()
            .Where(static type => type.IsSubclassOf(typeof(T)) && !type.IsAbstract && type != typeof(NullAction) && type.GetConstructor(Type.EmptyTypes) is not null)
            .OrderBy(static type => type.Name, StringComparer.Ordinal),
    ];

    /// <summary>
    /// Holds what stands in the fields, even while it is no valid value; the property then keeps
    /// its last good one.
    /// </summary>
    private readonly Dictionary<PropertyInfo, string> texts = [];
    private string filter = "";

    /// <summary>What the tester is filling in.</summary>
    public T? Selected { get; private set; }

    /// <summary>Only classes for which this is true can be chosen.</summary>
    public Predicate<Type> Offers { get; set; } = static _ => true;

    public void Clear()
    {
        Selected = null;
        texts.Clear();
    }

    public void Print(Sketch sketch)
    {
        filter = sketch.FilterField(filter);
        var found = Array.FindAll(Classes, type => Offers(type) && type.Name.Contains(filter, StringComparison.OrdinalIgnoreCase));
        // This is -1 if nothing is selected or the filter hides the selected class. In the latter
        // case Selected and its fields stay until another class is chosen.
        var before = Array.IndexOf(found, Selected?.GetType());
        int chosen;
        using (sketch.Scroll(ListHeight)) chosen = sketch.Choose(Array.ConvertAll(found, static type => type.Name), before);
        if (chosen != before) Select(found[chosen]);

        sketch.Label(heading);
        sketch.Label("BE CAREFUL, INCORRECT OR EMPTY PARAMS CAN CAUSE CRASHES!");
        foreach (var (property, text) in texts.ToArray())
        {
            texts[property] = sketch.NamedField($"{property.Name}:", text, 300);
            if (texts[property] != text) Fill(property, texts[property]);
        }
    }

    private void Select(Type type)
    {
        Clear();
        Selected = (T)Activator.CreateInstance(type)!;
        // Takes public setters first declared below T. An override of one from T or its bases is
        // left out, since GetBaseDefinition leads back to them.
        foreach (var property in type.GetProperties().Where(IsSpecial)) texts[property] = "";
    }

    /// <summary>What all classes of the kind have is the game's business.</summary>
    private static bool IsSpecial(PropertyInfo property) =>
        property.GetSetMethod() is { IsStatic: false } set && property.Name != "SortValue"
        && !set.GetBaseDefinition().DeclaringType!.IsAssignableFrom(typeof(T));

    /// <summary>A text that is no such value changes nothing.</summary>
    private void Fill(PropertyInfo property, string text)
    {
        // An int? is treated as int, because ChangeType can't convert to the nullable type.
        var type = Nullable.GetUnderlyingType(property.PropertyType) ?? property.PropertyType;
        if (type.IsEnum)
        {
            if (Enum.TryParse(type, text, ignoreCase: true, out var member)) property.SetValue(Selected, member);
            return;
        }
        // An emptied field keeps the last value: when a typed 7 is deleted, the property still
        // holds 7.
        if (text == "" || !type.IsAssignableTo(typeof(IConvertible))) return;
        try { property.SetValue(Selected, Convert.ChangeType(text, type, CultureInfo.InvariantCulture)); }
        catch (Exception error) when (error is FormatException or InvalidCastException or OverflowException) { }
    }
}
