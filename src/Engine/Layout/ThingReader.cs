using System.Reflection;
using System.Xml.Linq;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Scene;

namespace Halvorn.Engine.Layout;

/// <summary>
/// Reads what content files say about scene objects. An element of the canvas makes an object below the one it stands in, and so does
/// "Object"; any other component joins the object it stands in. What is left to be done later must hold on to no attribute: each would keep
/// its whole file in memory.
/// </summary>
internal sealed class ThingReader(ContentReader reader)
{
    public Plan? Read(XElement node, Scope? above, bool border = false)
    {
        if (node.Name == "Use") return Use(node, above, border);

        var called = node.Attribute("name") ?? node.Attribute("id");
        var plan = new Plan(called?.Value ?? node.Name.LocalName) { Shown = node.Attribute("shown")?.Value != "false" };
        // All components are known before any of them is read, since they may speak of each other.
        List<(Blueprint Made, XElement Node)> parts = [];
        if (node.Name != "Object")
        {
            if (reader.ClassOf(node, typeof(Element)) is not { } body) return null;
            parts.Add((new Blueprint(body), node));
        }
        foreach (var child in node.Elements())
            if (!IsThing(child) && reader.ClassOf(child, typeof(Component)) is { } type) parts.Add((new Blueprint(type), child));
        plan.Components.AddRange(parts.Select(part => part.Made));
        if (node.Attribute("class") is { } owner)
        {
            if (Classes.Find(owner.Value, typeof(Component)) is { } type)
            {
                plan.Owner = plan.Components.Count;
                plan.Components.Add(new Blueprint(type));
            }
            else reader.Report(owner, $"There is no view model {owner.Value}.");
        }

        var scope = new Scope(plan, above, border);
        if (node.Name == "Object") Place(node, plan);
        if (called is not null)
        {
            var given = called.Value;
            reader.Named.Add(given);
            plan.Ties.Add((thing, _, site) => site.Named[given] = thing);
            if (called.Name == "name") Tie(called, plan, above);
        }
        foreach (var (made, part) in parts)
        {
            foreach (var attribute in part.Attributes())
                if (part != node || !IsOwn(attribute)) ReadAttribute(attribute, made, plan, scope);
            reader.SetContent(made, part, parts: part != node);
        }
        foreach (var child in node.Elements())
        {
            if (child.Name == "Template") ReadTemplate(child, plan, scope);
            else if (IsThing(child) && Read(child, scope) is { } below) plan.Children.Add(below);
        }
        return plan;
    }

    private static bool IsThing(XElement node) =>
        node.Name.LocalName is "Object" or "Use" or "Template" || Classes.Find(node.Name.LocalName, typeof(Element)) is not null;

    /// <summary>What is said of the object itself, not of a component.</summary>
    private static bool IsOwn(XAttribute attribute) => attribute.Name.LocalName is "class" or "name" or "id" or "shown";

    private void Place(XElement node, Plan plan)
    {
        var placement = new Blueprint(typeof(Placement));
        foreach (var attribute in node.Attributes())
            if (!IsOwn(attribute)) reader.Set(placement, attribute);
        plan.Ties.Add((thing, _, site) => ((Placement)placement.Make(site)).Apply(thing));
    }

    /// <summary>Another file in place of an element, whose attributes count more than those of that file's first element.</summary>
    private Plan? Use(XElement node, Scope? above, bool border)
    {
        if (node.Attribute("file") is not { } file)
        {
            reader.Report(node, "Which file is to be used?");
            return null;
        }
        if (reader.IsOpen(file.Value))
        {
            reader.Report(file, $"{file.Value} uses itself.");
            return null;
        }
        return reader.Read(file.Value, root =>
        {
            foreach (var attribute in node.Attributes())
                if (attribute != file) root.SetAttributeValue(attribute.Name, attribute.Value);
            return Read(root, above, border);
        });
    }

    private void ReadTemplate(XElement node, Plan plan, Scope scope)
    {
        if (node.Elements().FirstOrDefault() is not { } content)
        {
            reader.Report(node, "A template needs an element.");
            return;
        }
        if (Read(content, scope, border: true) is not { } part) return;
        var template = new Template(part);
        if (node.Attribute("name") is not { } name)
        {
            // It belongs to the list that it stands in.
            var place = plan.Components.FindIndex(component => component.Members.Template is not null);
            if (place < 0) reader.Report(node, "Nothing here is made of templates: it needs a name.");
            else plan.Ties.Add((thing, _, _) => plan.Components[place].Members.Template!.Set(thing.Components[place], template));
            return;
        }
        var given = name.Value;
        reader.Named.Add(given);
        var member = scope.Owner is { } owner ? Members.Of(owner).Find(given) : null;
        if (member is not null && member.Type != typeof(Template))
            reader.Report(name, $"{scope.Owner!.Name}.{member.Name} is no template.");
        else plan.Ties.Add((thing, above, site) =>
        {
            site.Named[given] = template;
            member?.Set(plan.Owner >= 0 ? thing.Components[plan.Owner] : above!, template);
        });
    }

    /// <summary>Fills the member of that name in the nearest view model above.</summary>
    private void Tie(XAttribute name, Plan plan, Scope? above)
    {
        if (above?.Owner is not { } owner) return;
        if (Members.Of(owner).Find(name.Value) is not { } member)
        {
            reader.Report(name, $"{owner.Name} has no member {name.Value}.");
            return;
        }
        var kind = member.ItemType ?? member.Type;
        var place = plan.Components.FindIndex(component => component.Type.IsAssignableTo(kind));
        if (place < 0 && kind != typeof(SceneObject))
        {
            reader.Report(name, $"{owner.Name}.{member.Name} is a {kind.Name}, and there is none here.");
            return;
        }
        plan.Ties.Add((thing, above, _) =>
        {
            object value = place < 0 ? thing : thing.Components[place];
            if (member.ItemType is null) member.Set(above!, value);
            else member.Add(above!, value);
        });
    }

    private void ReadAttribute(XAttribute attribute, Blueprint made, Plan plan, Scope scope)
    {
        var name = attribute.Name.LocalName;
        if (name == "click") Listen(attribute, plan, scope, Clicked(made, plan));
        else if (made.Members.Event(name) is { } raised) Listen(attribute, plan, scope, (made, raised));
        else if (made.Members.Find(name) is null && OwnerOf(plan) is { } owner && owner.Members.Find(name) is not null)
            reader.Set(owner, attribute);
        else reader.Set(made, attribute);
    }

    private static Blueprint? OwnerOf(Plan plan) => plan.Owner >= 0 ? plan.Components[plan.Owner] : null;

    /// <summary>What can't be clicked by itself gets a component that can.</summary>
    private static (Blueprint, EventInfo) Clicked(Blueprint made, Plan plan)
    {
        if (made.Members.Event(nameof(Clickable.Clicked)) is { } own) return (made, own);
        var clickable = new Blueprint(typeof(Clickable));
        plan.Components.Add(clickable);
        return (clickable, clickable.Members.Event(nameof(Clickable.Clicked))!);
    }

    /// <summary>Calls the nearest operation of that name, with the value that was changed, the component or the object.</summary>
    private void Listen(XAttribute operation, Plan plan, Scope scope, (Blueprint Made, EventInfo Event) source)
    {
        if (scope.Owned && !scope.Has(operation.Value)) reader.Report(operation, $"Nobody here has an operation {operation.Value}.");
        var (place, name) = (plan.Components.IndexOf(source.Made), operation.Value);
        plan.Ties.Add((thing, _, _) =>
        {
            var component = thing.Components[place];
            source.Event.AddEventHandler(component, () =>
            {
                thing.Call(name, (component as IChoice)?.Value, component, (component as Control)?.PayLoad ?? thing);
            });
        });
    }
}
