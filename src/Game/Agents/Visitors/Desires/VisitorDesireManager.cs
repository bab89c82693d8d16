/*
 * Counts, for each kind of desire, what the shop offers at the player's level and how much of that
 * stands in his park, and has the pool add or drop desires to fit. A full recount runs once a park
 * has been handled; between recounts, building and removing only shift the built counts. A change
 * in the number of visitors leaves the counts alone and only refreshes the desires. Visitors
 * borrow from the same pool, so a refresh can mark a desire as met while somebody holds it.
 */
using Halvorn.Core.Application;
using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Fennic.Features.Decorations;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Features.Shop.Products;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Progress.Levels;

namespace Halvorn.Fennic.Agents.Visitors.Desires;

/// <summary>Measures how much of what the shop offers stands in the player's park, and keeps the desires in line with that.</summary>
public sealed class VisitorDesireManager(
    IMessageBus messageBus, IShopManager shop, IUserLevelProvider levels, IVisitorManager visitors, IInstanceManager instances)
    : InitializableService(messageBus), IVisitorDesireManager
{
    private readonly DesirePool pool = new();

    public IVisitorDesire? AssignDesire(VisitorData visitor)
    {
        // The pool keeps the oldest first, so the oldest free one goes out. The caller must hold
        // none yet, because UnassignDesire frees only one.
        var free = pool.Desires.Find(static desire => desire.Visitor is null);
        free?.Visitor = visitor;
        return free;
    }

    /// <summary>
    /// Does nothing if a refresh has already taken his desire out of the pool as met.
    /// </summary>
    public void UnassignDesire(VisitorData visitor) => pool.Desires.Find(desire => desire.Visitor == visitor)?.Visitor = null;

    public List<VOVisitorDesire> GetAssignedDesires() => pool.Desires.FindAll(static desire => desire.Visitor is not null);

    protected override void InitializeSelf()
    {
        AddSubscribtionForCleanup(Bus.Subscribe<GameEntityBuiltMessage>(message => Count(message.GameEntity, 1)));
        AddSubscribtionForCleanup(Bus.Subscribe<EntityRemovingMessage>(message => Count(message.Entity, -1)));
        AddSubscribtionForCleanup(Bus.Subscribe<CompleteParkHandledMessage>(_ => Recount()));
        AddSubscribtionForCleanup(Bus.Subscribe<CurrentVisitorsChangedMessage>(_ => Refresh()));
        IsInitializedSelf = true;
    }

    protected override void DeInitializeSelf() => pool.Desires.Clear();

    private void Recount()
    {
        if (!instances.IsOwn) return;
        var level = levels.Level!.Level;
        var offered = shop.GetItems().OfType<ProductShopInfo>().Where(item => item.MinLevel <= level).ToList();
        foreach (var kind in pool.Templates)
        {
            var built = Standing(kind.DesireType).CountBy(static thing => thing.TemplateName).ToDictionary();
            var items = offered.FindAll(kind.IsMetBy);
            // Added up as long, since two limits near int.MaxValue would overflow an int; the
            // total is then capped.
            kind.AvailableItems = (int)Math.Min(items.Sum(item => (long)item.GetCurrentBuyLimit(level)), int.MaxValue);
            // A product without a construction plan adds to what is offered, but not to what is
            // built.
            kind.BuiltItems = items.Sum(item =>
                item.ProductTemplate.GetExtensionData<IConstructionPlan>() is { } plan ? built.GetValueOrDefault(plan.ObjectId) : 0);
        }
        Refresh();
    }

    private IEnumerable<ParkObjectDataProvider> Standing(VisitorDesireType desire) => instances.Own.EntityManager
        .GetEntitiesOfType(desire switch
        {
            VisitorDesireType.Animals => GameEntityTypeZaz.ANIMALS,
            VisitorDesireType.Stores => GameEntityTypeZaz.BUILDINGS,
            _ => GameEntityTypeZaz.DECORATIONS,
        })
        .Select(static entity => entity.GetModule<ParkObjectDataProvider>()).OfType<ParkObjectDataProvider>()
        .Where(thing => desire != VisitorDesireType.Toilets
            || thing.Template is VODecorationTemplate { SubType: DecorationSubType.Toilet });

    /// <summary>A toilet is a decoration as well: it counts for both, as it does when all is counted.</summary>
    private void Count(GameEntity thing, int change)
    {
        if (thing.GetModule<ShopEntityModule>()?.Item is not ProductShopInfo item) return;
        if (item.ProductTemplate.Categories.Contains(ProductCategory.Convertible)) return;
        var kinds = pool.Templates.Where(kind => kind.IsMetBy(item)).ToList();
        // Kept between 0 and what is offered, so that the built share stays between 0 and 1.
        foreach (var kind in kinds) kind.BuiltItems = Math.Clamp(kind.BuiltItems + change, 0, kind.AvailableItems);
        if (kinds.Count > 0) Refresh();
    }

    private void Refresh()
    {
        // With 100 visitors and four kinds, a kind gets at most 7 desires (6.25 rounded up);
        // toilets built to a share of 0.25, with a threshold of 0.5, get 4 (3.5 rounded up).
        pool.Refresh(visitors.CurrentVisitors);
        Bus.Publish(new VisitorDesiresChangedMessage(this));
    }
}
