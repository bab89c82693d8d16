using System.Reflection;
using System.Xml;
using System.Xml.Linq;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Scene;

namespace Halvorn.Engine.Layout;

/// <summary>
/// Reads content files. An XML element is an object of the class it is named after, its attributes are properties. All that is wrong is
/// listed with its line.
/// </summary>
/// <param name="wording">Knows which texts there are; without it all keys are taken on trust.</param>
internal sealed class ContentReader(IWording? wording = null)
{
    private readonly Stack<string> files = [];
    private readonly HashSet<string> named = [];
    private readonly List<(string Name, ContentError Missing)> references = [];

    public List<ContentError> Errors { get; } = [];

    public static string PathOf(string file) => Path.Combine(ContentFolder.Path, file + ".xml");

    /// <summary>Reads a scene object with all below it.</summary>
    public Plan? ReadThing(string file) => Read(file, root => ReadThing(root, null));

    /// <summary>Reads an object that has no place in a scene.</summary>
    public Blueprint? ReadData(string file, Type kind) => Read(file, root => ClassOf(root, kind) is { } type ? ReadData(root, new Blueprint(type)) : null);

    /// <summary>Reads a file of whatever kind, for the sake of its errors.</summary>
    public void Check(string file) => Read<object>(file, root =>
        IsThing(root) || Classes.Find(root.Name.LocalName, typeof(Component)) is not null ? ReadThing(root, null) : ClassOf(root, typeof(object)) is { } type ? ReadData(root, new Blueprint(type)) : null);

    private T? Read<T>(string file, Func<XElement, T?> read) where T : class
    {
        files.Push(file);
        try
        {
            var made = read(XDocument.Load(PathOf(file), LoadOptions.SetLineInfo).Root!);
            if (files.Count > 1) return made;
            Errors.AddRange(references.Where(reference => !named.Contains(reference.Name)).Select(reference => reference.Missing));
            return made;
        }
        catch (XmlException error)
        {
            Errors.Add(new(file, error.LineNumber, error.Message));
        }
        catch (IOException)
        {
            Errors.Add(new(file, 0, "There is no such file."));
        }
        finally
        {
            files.Pop();
        }
        return null;
    }

    private Plan? ReadThing(XElement node, Scope? above, bool border = false)
    {
        if (node.Name == "Use") return Use(node, above, border);

        var plan = new Plan(node.Attribute("name")?.Value ?? node.Name.LocalName) { Shown = node.Attribute("shown")?.Value != "false" };
        if (node.Name == "Object") Place(node, plan);
        else if (ClassOf(node, typeof(Element)) is { } kind) plan.Components.Add(new Blueprint(kind));
        else return null;

        if (node.Attribute("class") is { } owner)
        {
            if (Classes.Find(owner.Value, typeof(Component)) is { } type)
            {
                plan.Owner = plan.Components.Count;
                plan.Components.Add(new Blueprint(type));
            }
            else Report(owner, $"There is no view model {owner.Value}.");
        }
        foreach (var child in node.Elements())
            if (!IsThing(child) && ClassOf(child, typeof(Component)) is { } type) plan.Components.Add(ReadData(child, new Blueprint(type)));

        var scope = new Scope(plan, above, border);
        foreach (var child in node.Elements())
        {
            if (child.Name == "Template") ReadTemplate(child, plan, scope);
            else if (IsThing(child) && ReadThing(child, scope) is { } below) plan.Children.Add(below);
        }
        if (node.Attribute("name") is { } name) Tie(name, plan, above);
        if (node.Name != "Object") ReadAttributes(node, plan, scope);
        return plan;
    }

    private static bool IsThing(XElement node) =>
        node.Name.LocalName is "Object" or "Use" or "Template" || Classes.Find(node.Name.LocalName, typeof(Element)) is not null;

    private void Place(XElement node, Plan plan)
    {
        var placement = new Blueprint(typeof(Placement));
        foreach (var attribute in node.Attributes())
            if (attribute.Name.LocalName is not ("class" or "name" or "shown")) Set(placement, attribute);
        plan.Ties.Add((thing, _, site) => ((Placement)placement.Make(site)).Apply(thing));
    }

    /// <summary>Another file in place of an element, whose attributes count more than those of that file's first element.</summary>
    private Plan? Use(XElement node, Scope? above, bool border)
    {
        if (node.Attribute("file") is not { } file)
        {
            Report(node, "Which file is to be used?");
            return null;
        }
        if (files.Contains(file.Value))
        {
            Report(file, $"{file.Value} uses itself.");
            return null;
        }
        return Read(file.Value, root =>
        {
            foreach (var attribute in node.Attributes())
                if (attribute != file) root.SetAttributeValue(attribute.Name, attribute.Value);
            return ReadThing(root, above, border);
        });
    }

    private void ReadTemplate(XElement node, Plan plan, Scope scope)
    {
        if (node.Attribute("name") is not { } name || node.Elements().FirstOrDefault() is not { } content)
        {
            Report(node, "A template needs a name and an element.");
            return;
        }
        if (ReadThing(content, scope, border: true) is not { } part) return;
        var template = new Template(part);
        named.Add(name.Value);
        var member = scope.Owner is { } owner ? Members.Of(owner).Find(name.Value) : null;
        if (member is not null && member.Type != typeof(Template)) Report(name, $"{scope.Owner!.Name}.{member.Name} is no template.");
        else plan.Ties.Add((thing, above, site) =>
        {
            site.Named[name.Value] = template;
            member?.Set(plan.Owner >= 0 ? thing.Components[plan.Owner] : above!, template);
        });
    }

    /// <summary>Fills the member of that name in the nearest view model above.</summary>
    private void Tie(XAttribute name, Plan plan, Scope? above)
    {
        named.Add(name.Value);
        plan.Ties.Add((thing, _, site) => site.Named[name.Value] = thing);
        if (above?.Owner is not { } owner) return;
        if (Members.Of(owner).Find(name.Value) is not { } member)
        {
            Report(name, $"{owner.Name} has no member {name.Value}.");
            return;
        }
        var kind = member.ItemType ?? member.Type;
        var place = plan.Components.FindIndex(component => component.Type.IsAssignableTo(kind));
        if (place < 0 && kind != typeof(SceneObject))
        {
            Report(name, $"{owner.Name}.{member.Name} is a {kind.Name}, and there is none here.");
            return;
        }
        plan.Ties.Add((thing, above, _) =>
        {
            object value = place < 0 ? thing : thing.Components[place];
            if (member.ItemType is null) member.Set(above!, value);
            else member.Add(above!, value);
        });
    }

    private void ReadAttributes(XElement node, Plan plan, Scope scope)
    {
        var body = plan.Components[0];
        foreach (var attribute in node.Attributes())
        {
            var name = attribute.Name.LocalName;
            if (name is "class" or "name" or "shown") continue;
            if (name == "click") Listen(attribute, plan, scope, Clicked(plan));
            else if (body.Members.Event(name) is { } raised) Listen(attribute, plan, scope, (0, raised));
            else Set(body, attribute);
        }
        SetLiteral(node, body);
    }

    /// <summary>What can't be clicked by itself gets a component that can.</summary>
    private static (int Component, EventInfo Event) Clicked(Plan plan)
    {
        if (plan.Components[0].Members.Event(nameof(Clickable.Clicked)) is { } own) return (0, own);
        plan.Components.Add(new Blueprint(typeof(Clickable)));
        return (plan.Components.Count - 1, typeof(Clickable).GetEvent(nameof(Clickable.Clicked))!);
    }

    private void Listen(XAttribute operation, Plan plan, Scope scope, (int Component, EventInfo Event) source)
    {
        if (scope.Owned && !scope.Has(operation.Value)) Report(operation, $"Nobody here has an operation {operation.Value}.");
        plan.Ties.Add((thing, _, _) =>
        {
            var component = thing.Components[source.Component];
            source.Event.AddEventHandler(component, () =>
            {
                thing.Call(operation.Value, (component as IChoice)?.Value, component, thing);
            });
        });
    }

    private Blueprint ReadData(XElement node, Blueprint made)
    {
        foreach (var attribute in node.Attributes()) Set(made, attribute);
        SetLiteral(node, made);
        foreach (var child in node.Elements())
        {
            var list = made.Members.ListFor(child.Name.LocalName, out var type);
            if (list is null) Report(child, $"{made.Type.Name} has no room for a {child.Name.LocalName}.");
            else
            {
                var part = ReadData(child, new Blueprint(type!));
                made.Add((owner, site) => list.Add(owner, part.Make(site)));
            }
        }
        return made;
    }

    private void Set(Blueprint made, XAttribute attribute)
    {
        var (name, text) = (attribute.Name.LocalName, attribute.Value);
        var member = name == "key" ? made.Members.Words : made.Members.Find(name);
        if (member is null)
        {
            Report(attribute, $"{made.Type.Name} has no property {name}.");
            return;
        }
        if (member.IsWords)
        {
            if (wording is not null && wording.Find(text) is null) Report(attribute, $"There is no text {text}.");
            made.Add((owner, site) => member.Set(owner, site.Wording[text]));
        }
        else if (member.Type == typeof(SceneObject) || member.Type == typeof(Template) || member.Type.IsAssignableTo(typeof(Component)))
        {
            references.Add((text, new(files.Peek(), LineOf(attribute), $"There is nothing of the name {text}.")));
            made.Add((owner, site) => site.Last.Add(() => member.Set(owner, Referred(site.Named[text], member.Type))));
        }
        else if (Values.Read(text, member.Type) is not { } value || (member.IsIconName && Icons.Find(text) is null))
            Report(attribute, member.IsIconName || member.Type == typeof(Sprite) ? $"There is no icon {text}." : $"\"{text}\" is no {NameOf(member.Type)}.");
        // Lists belong to one owner each.
        else if (value is System.Collections.IList) made.Add((owner, _) => member.Set(owner, Values.Read(text, member.Type)));
        else made.Add((owner, _) => member.Set(owner, value));
    }

    private static object? Referred(object found, Type type) =>
        found is SceneObject thing && type != typeof(SceneObject) ? thing.Components.FirstOrDefault(type.IsInstanceOfType) : found;

    /// <summary>Text between the tags is shown as it stands: numbers, signs, names.</summary>
    private static void SetLiteral(XElement node, Blueprint made)
    {
        var text = string.Concat(node.Nodes().OfType<XText>().Select(part => part.Value)).Trim();
        if (text != "" && made.Members.Words is { } words) made.Add((owner, _) => words.Set(owner, text));
    }

    private Type? ClassOf(XElement node, Type kind)
    {
        var type = Classes.Find(node.Name.LocalName, kind);
        if (type is null) Report(node, $"There is no class {node.Name.LocalName}.");
        return type;
    }

    private void Report(XObject at, string text) => Errors.Add(new(files.Peek(), LineOf(at), text));

    private static int LineOf(XObject at) => ((IXmlLineInfo)at).LineNumber;

    private static string NameOf(Type type) => (Nullable.GetUnderlyingType(type) ?? type).Name;
}
