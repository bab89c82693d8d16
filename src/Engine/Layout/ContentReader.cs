using System.Collections;
using System.Xml;
using System.Xml.Linq;
using Halvorn.Engine.Assets;
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Scene;

namespace Halvorn.Engine.Layout;

/// <summary>
/// Reads content files. An XML element is an object of the class it is named after, its attributes are properties, elements in it go
/// into the list that takes them. All that is wrong is listed with its line.
/// </summary>
/// <param name="wording">Knows which texts there are; without it all keys are taken on trust.</param>
internal sealed class ContentReader(IWording? wording = null)
{
    private readonly Stack<string> files = [];
    private readonly List<(string Name, ContentError Missing)> references = [];

    public List<ContentError> Errors { get; } = [];

    /// <summary>What can be referred to by name.</summary>
    public HashSet<string> Named { get; } = [];

    /// <summary>Reads a scene object with all below it.</summary>
    public Plan? ReadThing(string file) => Read(file, root => new ThingReader(this).Read(root, null));

    /// <summary>The same from a text that is in no file of the game.</summary>
    public Plan? ReadThing(string name, string text) => Read(name, text, root => new ThingReader(this).Read(root, null));

    /// <summary>Reads an object that has no place in a scene.</summary>
    public Blueprint? ReadData(string file, Type kind) => Read(file, root => ClassOf(root, kind) is { } type ? ReadData(root, type) : null);

    /// <summary>Reads a file of whatever kind, for the sake of its errors.</summary>
    public void Check(string file) => Read<object>(file, root =>
        root.Name.LocalName is "Object" or "Use" || Classes.Find(root.Name.LocalName, typeof(Component)) is not null
            ? new ThingReader(this).Read(root, null)
        : ClassOf(root, typeof(object)) is { } type ? ReadData(root, type)
        : null);

    public T? Read<T>(string file, Func<XElement, T?> read) where T : class
    {
        if (BuiltIn.Text(file) is { } text) return Read(file, text, read);
        Errors.Add(new(file, 0, "There is no such file."));
        return null;
    }

    private T? Read<T>(string file, string text, Func<XElement, T?> read) where T : class
    {
        files.Push(file);
        try
        {
            var made = read(XDocument.Parse(text, LoadOptions.SetLineInfo).Root!);
            if (files.Count > 1) return made;
            Errors.AddRange(references.Where(reference => !Named.Contains(reference.Name)).Select(reference => reference.Missing));
            return made;
        }
        catch (XmlException error)
        {
            Errors.Add(new(file, error.LineNumber, error.Message));
        }
        finally
        {
            files.Pop();
        }
        return null;
    }

    public bool IsOpen(string file) => files.Contains(file);

    public void Set(Blueprint made, XAttribute attribute)
    {
        var (name, text) = (attribute.Name.LocalName, attribute.Value);
        var member = name == "key" ? made.Members.Words : made.Members.Find(name);
        if (member is null) Report(attribute, $"{made.Type.Name} has no property {name}.");
        else if (member.IsWords)
        {
            if (wording is not null && wording.Find(text) is null) Report(attribute, $"There is no text {text}.");
            made.Add((owner, site) => member.Set(owner, site.Wording[text]));
        }
        else if (member.Type == typeof(SceneObject) || member.Type == typeof(Template) || member.Type.IsAssignableTo(typeof(Component)))
        {
            references.Add((text, new(files.Peek(), LineOf(attribute), $"There is nothing of the name {text}.")));
            made.Add((owner, site) => site.Last.Add(() => member.Set(owner, Referred(site.Named[text], member.Type))));
        }
        else if (member.IsIconName || member.Type == typeof(Sprite))
        {
            if (IconBook.Find(text) is not { } icon) Report(attribute, $"There is no icon {text}.");
            else made.Add((owner, _) => member.Set(owner, member.IsIconName ? text : icon));
        }
        else if (Values.Read(text, member.Type) is not { } value) Report(attribute, $"\"{text}\" is no {NameOf(member.Type)}.");
        // Lists belong to one owner each.
        else if (value is IList list) made.Add((owner, _) => member.Set(owner, Values.Copy(list)));
        else made.Add((owner, _) => member.Set(owner, value));
    }

    /// <summary>Reads what stands between the tags: words that are shown as they are, and parts.</summary>
    public void SetContent(Blueprint made, XElement node, bool parts)
    {
        var text = string.Concat(node.Nodes().OfType<XText>().Select(part => part.Value)).Trim();
        if (text != "" && made.Members.Words is { } words) made.Add((owner, _) => words.Set(owner, text));
        if (!parts) return;
        foreach (var child in node.Elements())
        {
            if (made.Members.ListFor(child.Name.LocalName, out var type) is { } list)
            {
                var part = ReadData(child, type!);
                made.Add((owner, site) => list.Add(owner, part.Make(site)));
            }
            else Report(child, $"{made.Type.Name} has no room for a {child.Name.LocalName}.");
        }
    }

    public Type? ClassOf(XElement node, Type kind)
    {
        var type = Classes.Find(node.Name.LocalName, kind);
        if (type is null) Report(node, $"There is no class {node.Name.LocalName}.");
        return type;
    }

    public void Report(XObject at, string text) => Errors.Add(new(files.Peek(), LineOf(at), text));

    private Blueprint ReadData(XElement node, Type type)
    {
        var made = new Blueprint(type);
        foreach (var attribute in node.Attributes()) Set(made, attribute);
        SetContent(made, node, parts: true);
        return made;
    }

    private static object? Referred(object found, Type type) =>
        found is SceneObject thing && type != typeof(SceneObject) ? thing.Components.FirstOrDefault(type.IsInstanceOfType) : found;

    private static int LineOf(XObject at) => ((IXmlLineInfo)at).LineNumber;

    private static string NameOf(Type type) => (Nullable.GetUnderlyingType(type) ?? type).Name;
}
