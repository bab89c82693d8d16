using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Rules.Statistics;
using Halvorn.Fennic.Server.Features.Construction;
using Halvorn.Fennic.Server.Features.Items;
using Halvorn.Fennic.Server.Features.Levels;
using Halvorn.Fennic.Server.Features.Statistics;
using Halvorn.Fennic.Server.Features.Warehouse;

namespace Halvorn.Fennic.Server.Features.Parks;

/// <summary>
/// What all kinds of park objects have in common: they come out of the warehouse, stand somewhere, are moved, and go back. A kind adds its
/// commands and what is special about it.
/// </summary>
internal abstract class ObjectKind<T, TTemplate>(IReadOnlyList<TTemplate> templates) : IObjectKind
    where T : ParkObject, new()
    where TTemplate : class, IObjectTemplate
{
    private readonly Dictionary<string, TTemplate> byId = templates.ToDictionary(template => template.Id);

    public IReadOnlyList<TTemplate> Templates => templates;

    public TTemplate this[string template] => byId.GetValueOrDefault(template) ?? throw new Refusal($"There is no \"{template}\".");

    public IObjectTemplate? Find(string template) => byId.GetValueOrDefault(template);

    public virtual T Place(Player player, Park park, string template, int cellX, int cellY, int rotation)
    {
        var placed = new T { Id = ObjectId.New(), TemplateId = template, CellX = cellX, CellY = cellY, Rotation = rotation };
        Begin(player, placed, this[template], null, isNew: false);
        // It has always been there.
        (placed as IConstruction)?.CompletionTime = null;
        (placed as IReached)?.ConnectedToEntrance = true;
        ObjectsIn(player, park).Add(placed);
        return placed;
    }

    void IObjectKind.Place(Player player, Park park, string template, int cellX, int cellY, int rotation) =>
        Place(player, park, template, cellX, cellY, rotation);

    /// <summary>Where objects of this kind are kept, to change them.</summary>
    protected virtual List<T> ObjectsIn(Player player, Park park) => park.All<T>();

    /// <summary>Gives a newly placed object its state.</summary>
    /// <param name="info">What it remembers from before it lay in the warehouse.</param>
    /// <param name="isNew">It has never been placed before.</param>
    protected virtual void Begin(Player player, T placed, TTemplate template, ProductInfo? info, bool isNew) { }

    /// <summary>Refuses unless it may stand where the player has put it.</summary>
    /// <param name="arrives">It comes out of the warehouse.</param>
    protected virtual void CheckPlace(Park park, T placed, bool arrives) { }

    /// <summary>What it is to remember in the warehouse.</summary>
    protected virtual ProductInfo? Remember(Player player, T removed) => null;

    /// <summary>Takes one out of the warehouse and places it.</summary>
    protected (T Placed, TTemplate Template, bool IsNew) Create(Player player, Placement placement)
    {
        var template = this[placement.PrototypeId];
        if (placement.VariantId is { } variant && !template.Variants.Contains(variant))
            throw new Refusal($"There is no {template.Id} of the kind {variant}.");
        var objects = ObjectsIn(player, player.Park);
        if (!ObjectId.IsValid(placement.ForcedId) || objects.Exists(other => other.Id == placement.ForcedId))
            throw new Refusal($"\"{placement.ForcedId}\" can't be the name of a new object.");

        var stock = player.Get<Stock>();
        var stack = stock.Stacks.Find(stack => stack.Id == placement.UserProductId);
        if (stack?.ProductId != Catalogue.IdOf(placement.PrototypeId, placement.VariantId))
            throw new Refusal($"The warehouse has no {placement.PrototypeId} there.");
        var isNew = stack.XpCount > 0;
        stock.Take(stack.Id);
        if (isNew)
        {
            player.Get<Experience>().Xp += template.PlacementXp;
            player.Get<PlayerStatistics>().Raise(Tallies.Built(template.Id));
        }

        var placed = new T { Id = placement.ForcedId, TemplateId = template.Id, VariantId = placement.VariantId };
        Put(placed, placement.CellX, placement.CellY, placement.Rotation);
        Begin(player, placed, template, stack.Info, isNew);
        CheckPlace(player.Park, placed, arrives: true);
        objects.Add(placed);
        return (placed, template, isNew);
    }

    protected T Update(Player player, Move move)
    {
        var moved = Put(Require(player, move.InstanceId), move);
        CheckPlace(player.Park, moved, arrives: false);
        return moved;
    }

    /// <summary>Puts objects back into the warehouse.</summary>
    /// <param name="productList">For each object the stack that takes it.</param>
    protected void Remove(Player player, Dictionary<string, string> productList)
    {
        var objects = ObjectsIn(player, player.Park);
        foreach (var (id, stack) in productList)
        {
            var removed = objects.Find(found => found.Id == id) ?? throw Missing(id);
            objects.Remove(removed);
            player.Get<Stock>().Add(
                Catalogue.IdOf(removed.TemplateId, removed.VariantId), 1, player.Now, earnsExperience: false, Remember(player, removed), stack);
        }
    }

    protected static T Require(Player player, string id) => player.Park.One<T>(id) ?? throw Missing(id);

    protected static Refusal Missing(string id) => new($"There is no {typeof(T).Name} \"{id}\" in the park.");

    protected static T Put(T moved, Move move)
    {
        Put(moved, move.CellX, move.CellY, move.Rotation);
        return moved;
    }

    private static void Put(T moved, int cellX, int cellY, double rotation)
    {
        if (!ParkGrid.Contains(cellX, cellY)) throw new Refusal("That is outside the park.");
        (moved.CellX, moved.CellY, moved.Rotation) = (cellX, cellY, (int)Math.Round(rotation));
    }
}
