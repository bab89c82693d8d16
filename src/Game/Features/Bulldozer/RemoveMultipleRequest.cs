/*
 * Prices the storing of decorations and ground tiles by their number and carries it out as one
 * payment. The public constructor filters the entities through CanStore first, so price and
 * removal rest on the same list. ExecuteCommand removes the things and keeps, by thing id, the
 * stack that took each. AddTransferData sends these two maps, which are empty until ExecuteCommand
 * has run.
 */
using Halvorn.Core.Entities;
using Halvorn.Core.Service;
using Halvorn.Fennic.Agents.Paths;
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Features.Decorations;
using Halvorn.Fennic.Features.Grounds;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Park.Commands;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Rules.Bulldozer;
using Halvorn.Fennic.Rules.Economy;

namespace Halvorn.Fennic.Features.Bulldozer;

/// <summary>The bulldozer takes decorations and tiles to the warehouse. What could not lie there stays, and costs nothing.</summary>
public class RemoveMultipleRequest : BasePaymentRequest
{
    private readonly List<ParkObjectDataProvider> things;
    private Dictionary<string, MongoId> decoInstances = [], groundInstances = [];

    public RemoveMultipleRequest(IEnumerable<GameEntity> entities) : this(Storable(entities)) { }

    /// <summary>
    /// The filtered list comes in as a parameter because the base constructor needs its count: of 5
    /// entities with 3 storable, FuelFor(3) is charged.
    /// </summary>
    private RemoveMultipleRequest(List<ParkObjectDataProvider> things)
        : base(new VOPrice(Bulldozing.FuelFor(things.Count), Currency.Fuel)) => this.things = things;

    public override string CommandName => "removeMultiple";

    /// <summary>
    /// Null fails the type pattern, so an entity without the module is filtered out before its plan
    /// is looked up.
    /// </summary>
    public static bool CanStore(ParkObjectDataProvider? thing) => thing is DecorationDataProvider or GroundDataProvider
        && ServiceLocator.GetService<IConstructionManager>().GetPlanForObject(thing.TemplateName, thing.Data.VariantId) is not null;

    protected override void ExecuteCommand()
    {
        base.ExecuteCommand();
        PathChanges.AtOnce(() =>
        {
            groundInstances = RemoveAllEntities(things.FindAll(static thing => thing is GroundDataProvider));
            decoInstances = RemoveAllEntities(things.FindAll(static thing => thing is DecorationDataProvider));
        });
    }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        base.AddTransferData(data);
        data.Add("deco_list", decoInstances);
        data.Add("ground_list", groundInstances);
    }

    private static List<ParkObjectDataProvider> Storable(IEnumerable<GameEntity> entities) =>
        [.. entities.Select(static entity => entity.GetModule<ParkObjectDataProvider>()!).Where(CanStore)];

    /// <returns>For each of them the stack that has taken it.</returns>
    private Dictionary<string, MongoId> RemoveAllEntities(List<ParkObjectDataProvider> leaving)
    {
        var stacks = new Dictionary<string, MongoId>();
        foreach (var thing in leaving)
        {
            // Done while the thing still stands, since Store takes it away next. Things without a
            // walkable module are passed over.
            thing.Owner.GetModule<IWalkableModule>()?.CollectWaste();
            // Popularity is recalculated only with the last thing of the list. Tiles and
            // decorations come in separate calls, so 3 tiles and 2 decorations ask for it twice,
            // at the third tile and the second decoration.
            stacks[thing.Id] = RemoveEntityCommand.Store(this, thing, recalcPopularity: thing == leaving[^1]);
        }
        return stacks;
    }
}
