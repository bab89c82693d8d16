using System.Globalization;
using System.Numerics;
using System.Xml.Linq;
using Halvorn.Engine.Assets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Logging;
using Halvorn.Engine.Modelling;
using Halvorn.Fennic.Rendering.Models.Scenery.Pieces;

namespace Halvorn.Fennic.Rendering.Models.Scenery;

/// <summary>
/// Has the recipes of all that stands in parks, by name. They are in the files of the folder "models/scenery"; any of them can "Use" another
/// one as a part, with other paints.
/// </summary>
public sealed class SceneryBook : ModelReader<Thing, Piece>
{
    private readonly Dictionary<string, XElement> elements = [];
    private readonly Lock gate = new();

    /// <summary>What the recipe that is being read calls its paints.</summary>
    private Dictionary<string, Paint> paints = [];

    /// <summary>The recipes that are being read, each for the one before.</summary>
    private readonly Stack<string> open = [];

    /// <param name="folder">Among the files that come with the game.</param>
    public SceneryBook(string folder = "models/scenery")
    {
        foreach (var element in BuiltIn.In(folder).SelectMany(Open))
            if (element.Attribute("id") is not { } id) Report(element, "A thing needs an id.");
            else if (!elements.TryAdd(id.Value, element)) Report(id, $"There are two of the name {id.Value}.");
    }

    public IReadOnlyCollection<string> Names => elements.Keys;

    /// <summary>Any thread may ask.</summary>
    /// <returns>None if there is no recipe of this name.</returns>
    public Thing? Find(string name)
    {
        if (!elements.TryGetValue(name, out var element)) return null;
        lock (gate)
        {
            var known = Errors.Count;
            var thing = Within(element, paints: null, () => (Thing?)Make(element));
            foreach (var error in Errors.Skip(known)) Log.Warning(error.ToString());
            return thing;
        }
    }

    /// <summary>Reads all of them and tells what is wrong.</summary>
    public IReadOnlyList<ContentError> Check()
    {
        foreach (var name in Names) Find(name);
        return Errors;
    }

    protected override bool IsOwn(string attribute) => attribute is "id" or "paints";

    protected override object? MakePart(XElement element)
    {
        var piece = Make(element);
        if (piece is not Use use) return piece;
        if (!elements.TryGetValue(use.Model, out var model)) Report(element, $"There is no \"{use.Model}\" to use.");
        else if (open.Contains(use.Model)) Report(element, $"{use.Model} uses itself.");
        else return Within(model, element.Attribute("paints"), () => use with { Pieces = [.. model.Elements().Select(MakePart).OfType<Piece>()] });
        return null;
    }

    protected override object? Read(string text, Type type)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (type == typeof(Paint)) return Mix(text);
        if (type != typeof(IReadOnlyList<Paint>)) return base.Read(text, type);
        var mixed = text.Split(',').Select(part => Mix(part.Trim())).ToArray();
        return mixed.Contains(null) ? null : mixed.OfType<Paint>().ToArray();
    }

    /// <summary>Reads a recipe with its own names for paints, some of which may have been chosen by who uses it.</summary>
    private T Within<T>(XElement model, XAttribute? paints, Func<T> read)
    {
        var (before, own) = (this.paints, new Dictionary<string, Paint>());
        Name(paints, own);
        this.paints = own;
        Name(model.Attribute("paints"), own);
        open.Push(model.Attribute("id")!.Value);
        try { return read(); }
        finally
        {
            this.paints = before;
            open.Pop();
        }
    }

    /// <summary>Notes paints as in "cloth Coral, wood Oak 1.1", except for names that are taken.</summary>
    private void Name(XAttribute? list, Dictionary<string, Paint> names)
    {
        foreach (var entry in list?.Value.Split(',', StringSplitOptions.TrimEntries) ?? [])
            if (entry.Split(' ', 2) is [var name, var text] && Mix(text) is { } paint) names.TryAdd(name, paint);
            else Report(list!, $"\"{entry}\" is no name with its paint.");
    }

    /// <summary>Reads a paint as in "Oak", "cloth 1.1" or "F26B55 0.9 shiny".</summary>
    private Paint? Mix(string text)
    {
        if (text.Split(' ', StringSplitOptions.RemoveEmptyEntries) is not [var name, .. var changes]) return null;
        Paint paint;
        if (paints.TryGetValue(name, out var own)) paint = own;
        else if (name == Workbench.Each) paint = new Paint(new Vector3(0.5f)).Dyed(name);
        else if (Palette.Read(name) is { } known) paint = known;
        else return null;
        foreach (var change in changes)
        {
            if (float.TryParse(change, CultureInfo.InvariantCulture, out var brightness)) paint = paint.Times(brightness);
            else if (change switch
                {
                    "shiny" => paint.Shiny, "lit" => paint.Lit, "marked" => paint.Marked, "pictured" => paint.WithPicture, _ => (Paint?)null,
                } is { } changed)
                paint = changed;
            else return null;
        }
        return paint;
    }
}
