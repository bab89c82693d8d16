using System.Xml.Linq;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Modelling;
using Halvorn.Fennic.Rendering.Models.Creatures;

namespace Halvorn.Fennic.Rendering.Models;

/// <summary>
/// Reads figures from a file, one element each: its name is the body plan, its attributes are the plan's numbers and paints, its children are
/// what only this figure has. One that is "like" an earlier one says only what differs.
/// </summary>
public sealed class ModelBook<T> : ModelReader<T, Trait> where T : class
{
    private readonly Dictionary<string, T> models = [];

    /// <param name="file">Its path among the files that come with the game.</param>
    /// <exception cref="ContentException">Something in it is wrong.</exception>
    public ModelBook(string file)
    {
        var elements = new Dictionary<string, XElement>();
        foreach (var element in Open(file))
        {
            if (element.Attribute("id")?.Value is not { } id)
            {
                Report(element, $"This {element.Name} has no id.");
                continue;
            }
            if (element.Attribute("like") is { } like)
            {
                if (elements.TryGetValue(like.Value, out var other)) Complete(element, other);
                else Report(like, $"There is no {like.Value} above.");
            }
            elements[id] = element;
            if (Make(element) is T model) models[id] = model;
        }
        if (Errors.Count > 0) throw new ContentException(Errors);
    }

    public IReadOnlyDictionary<string, T> Models => models;

    protected override bool IsOwn(string attribute) => attribute is "id" or "like";

    /// <summary>A star says that the paint belongs to the coat and changes with it.</summary>
    protected override object? Read(string text, Type type) =>
        text.EndsWith('*') && base.Read(text[..^1], type) is Paint paint ? paint.Dyed(Creature.CoatDye) : base.Read(text, type);

    private static void Complete(XElement element, XElement like)
    {
        element.Name = like.Name;
        element.Add(like.Attributes().Where(attribute => element.Attribute(attribute.Name) is null));
        element.AddFirst(like.Elements().Where(child => element.Element(child.Name) is null));
    }
}
