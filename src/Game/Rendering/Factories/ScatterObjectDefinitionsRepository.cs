/*
 * Gathers definitions from manifests into one list and hands them out by exact type and variant,
 * in the order of loading. ScatterObjectFactory asks for them and draws by their rates. Loading
 * can be repeated, since known entries are skipped.
 */
using System.Globalization;
using Halvorn.Core.Cells;
using Halvorn.Core.Resources;
using Halvorn.Fennic.Park.Definitions;

namespace Halvorn.Fennic.Rendering.Factories;

/// <summary>Knows what can be strewn over the ground.</summary>
public sealed class ScatterObjectDefinitionsRepository : IGraphLoader
{
    private readonly List<ScatterObjectDefinition> scatterObjects = [];

    /// <summary>Manifests are read anew in each run. What is known already stays as it is.</summary>
    public void Load(IGraphSerializer node)
    {
        foreach (var thing in node.GetChildNodes("scatterobject"))
        {
            // Without a variant attribute this is null, which only a query for null finds. A
            // missing rate fails to parse, a missing borderWidth is 0.
            var definition = new ScatterObjectDefinition(
                thing.GetAttribute("type", ""), thing.GetAttribute("skin", ""),
                thing.HasAttribute("variant") ? thing.GetAttribute("variant", "") : null, Whole(thing, "rate", ""),
                GameObjectReader.ReadCells(thing.GetChildNode("occupation")) ?? new CellSet(0, 0, 0, 0), Whole(thing, "borderWidth", "0"));
            // Rates are shares of a draw: with 2 and 3, draws 0 and 1 take the first, 2 to 4 the
            // second, and a rate of 0 would never win.
            if (definition.Rate < 1) throw new FormatException($"\"{definition.Skin}\" can't have the rate {definition.Rate}.");
            if (!GetAllScatterObjectsForType(definition.Type, definition.Variant).Any(known => known.Skin == definition.Skin))
                scatterObjects.Add(definition);
        }
    }

    public IReadOnlyList<ScatterObjectDefinition> GetAllScatterObjectsForType(string type, string? variant) =>
        scatterObjects.FindAll(thing => thing.Type == type && thing.Variant == variant);

    private static int Whole(IGraphSerializer node, string attribute, string missing) =>
        int.Parse(node.GetAttribute(attribute, missing), CultureInfo.InvariantCulture);
}
