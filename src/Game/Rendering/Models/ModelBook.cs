using System.Globalization;
using System.Numerics;
using System.Reflection;
using System.Xml;
using System.Xml.Linq;
using Halvorn.Engine.Assets;
using Halvorn.Engine.Modelling;
using Halvorn.Fennic.Rendering.Models.Creatures;

namespace Halvorn.Fennic.Rendering.Models;

/// <summary>
/// Reads models from a file, one element each: its name is the body plan, its attributes are the plan's numbers and paints, its children are
/// what only this model has. One that is "like" an earlier one says only what differs.
/// </summary>
public sealed class ModelBook<T> where T : class
{
    private const BindingFlags AnyCase = BindingFlags.Instance | BindingFlags.Public | BindingFlags.IgnoreCase;

    private static readonly Dictionary<string, Type> Kinds = typeof(ModelBook<>).Assembly.GetTypes()
        .Where(type => !type.IsAbstract && (type.IsAssignableTo(typeof(T)) || type.IsAssignableTo(typeof(Trait))))
        .ToDictionary(type => type.Name);

    private readonly Dictionary<string, T> models = [];
    private readonly string file;

    /// <param name="file">Its path among the files that come with the game.</param>
    public ModelBook(string file)
    {
        this.file = file;
        var text = BuiltIn.Text(file) ?? throw new FileNotFoundException($"There are no models in {file}.");
        var elements = new Dictionary<string, XElement>();
        foreach (var element in XDocument.Parse(text, LoadOptions.SetLineInfo).Root!.Elements())
        {
            var id = element.Attribute("id")?.Value ?? throw Fault(element, "has no id");
            if (element.Attribute("like")?.Value is { } like)
                Complete(element, elements.GetValueOrDefault(like) ?? throw Fault(element, $"is like \"{like}\", which is not above it"));
            elements[id] = element;
            models[id] = (T)Make(element);
        }
    }

    public IReadOnlyDictionary<string, T> Models => models;

    private static void Complete(XElement element, XElement like)
    {
        element.Name = like.Name;
        element.Add(like.Attributes().Where(attribute => element.Attribute(attribute.Name) is null));
        element.AddFirst(like.Elements().Where(child => element.Element(child.Name) is null));
    }

    private object Make(XElement element)
    {
        if (!Kinds.TryGetValue(element.Name.LocalName, out var kind)) throw Fault(element, "is no part of a model");
        var model = Activator.CreateInstance(kind)!;
        foreach (var attribute in element.Attributes())
        {
            var name = attribute.Name.LocalName;
            if (name is "id" or "like") continue;
            if (kind.GetProperty(name, AnyCase) is not { CanWrite: true } property) throw Fault(element, $"has no \"{name}\"");
            try { property.SetValue(model, Parse(attribute.Value, property.PropertyType)); }
            catch (FormatException) { throw Fault(element, $"can't have \"{attribute.Value}\" as {name}"); }
        }
        if (element.HasElements)
            kind.GetProperty(nameof(Creature.Traits))!.SetValue(model, element.Elements().Select(Make).Cast<Trait>().ToArray());
        return model;
    }

    private static object Parse(string text, Type type)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (type == typeof(string)) return text;
        // A star says that the paint belongs to the coat and changes with it.
        if (type == typeof(Paint) && text.EndsWith('*')) return ((Paint)Parse(text[..^1], type)).Dyed(Creature.CoatDye);
        if (type == typeof(Paint)) return (Paint)int.Parse(text, NumberStyles.HexNumber, CultureInfo.InvariantCulture);
        if (type.IsEnum) return Enum.TryParse(type, text, true, out var value) ? value : throw new FormatException();
        if (type == typeof(Vector2)) return Numbers(text) is [var x, var y] ? new Vector2(x, y) : throw new FormatException();
        if (type == typeof(Vector3)) return Numbers(text) is [var a, var b, var c] ? new Vector3(a, b, c) : throw new FormatException();
        return Convert.ChangeType(text, type, CultureInfo.InvariantCulture);

        static float[] Numbers(string text) => [.. text.Split(' ').Select(number => float.Parse(number, CultureInfo.InvariantCulture))];
    }

    private XmlException Fault(XElement element, string message) => new(
        $"{file}: <{element.Name}> {message}.", null, ((IXmlLineInfo)element).LineNumber, ((IXmlLineInfo)element).LinePosition);
}
