using System.Reflection;
using System.Xml;
using System.Xml.Linq;
using Halvorn.Engine.Assets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Modelling;

namespace Halvorn.Fennic.Rendering.Models;

/// <summary>
/// Makes recipes from the elements of model files: the name of an element is a class, its attributes are properties, the elements in it are
/// parts. All that is wrong is listed with its line.
/// </summary>
public abstract class ModelReader<TThing, TPart> where TThing : class where TPart : class
{
    private const BindingFlags AnyCase = BindingFlags.Instance | BindingFlags.Public | BindingFlags.IgnoreCase;

    private static readonly Dictionary<string, Type> Kinds = typeof(TThing).Assembly.GetTypes()
        .Where(type => !type.IsAbstract && (type.IsAssignableTo(typeof(TThing)) || type.IsAssignableTo(typeof(TPart))))
        .ToDictionary(type => type.Name);

    protected List<ContentError> Errors { get; } = [];

    /// <param name="file">Its path among the files that come with the game.</param>
    /// <returns>What the file describes; nothing if it can't be read.</returns>
    protected IEnumerable<XElement> Open(string file)
    {
        try
        {
            if (BuiltIn.Text(file) is { } text)
            {
                var root = XDocument.Parse(text, LoadOptions.SetLineInfo).Root!;
                root.AddAnnotation(file);
                return root.Elements();
            }
            Errors.Add(new(file, 0, "There is no such file."));
        }
        catch (XmlException error) { Errors.Add(new(file, error.LineNumber, error.Message)); }
        return [];
    }

    protected object? Make(XElement element)
    {
        if (!Kinds.TryGetValue(element.Name.LocalName, out var kind))
        {
            Report(element, $"{element.Name} is no part of a model.");
            return null;
        }
        var made = Activator.CreateInstance(kind)!;
        foreach (var attribute in element.Attributes())
        {
            var (name, text) = (attribute.Name.LocalName, attribute.Value);
            if (IsOwn(name)) continue;
            if (kind.GetProperty(name, AnyCase) is not { CanWrite: true } property) Report(attribute, $"{kind.Name} has no {name}.");
            else if (Read(text, property.PropertyType) is { } value) property.SetValue(made, value);
            else Report(attribute, $"\"{text}\" can't be the {name} of a {kind.Name}.");
        }
        if (!element.HasElements) return made;
        if (Array.Find(kind.GetProperties(), property => property.PropertyType == typeof(IReadOnlyList<TPart>)) is { } parts)
            parts.SetValue(made, element.Elements().Select(MakePart).OfType<TPart>().ToArray());
        else Report(element, $"{kind.Name} has no parts.");
        return made;
    }

    /// <summary>Whether an attribute is meant for the reader itself.</summary>
    protected abstract bool IsOwn(string attribute);

    /// <returns>None if the text is no such value.</returns>
    protected virtual object? Read(string text, Type type) =>
        (Nullable.GetUnderlyingType(type) ?? type) == typeof(Paint) ? Palette.Read(text) : Values.Read(text, type);

    protected virtual object? MakePart(XElement element) => Make(element);

    protected void Report(XObject at, string text)
    {
        var top = (at as XElement ?? at.Parent!).AncestorsAndSelf().Last();
        Errors.Add(new(top.Annotation<string>() ?? "", ((IXmlLineInfo)at).LineNumber, text));
    }
}
