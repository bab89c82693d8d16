using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.App.Json;
using Halvorn.Fennic.Economy.Modifiers;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Features.Debris;
using Halvorn.Fennic.Park.Factories;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Progress.Statistics;
using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Rules.Statistics;

namespace Halvorn.Fennic.Features.Extensions;

/// <summary>The player buys a piece of land. The server says which debris lies on it.</summary>
public class BuyExtensionRequest : BasePaymentRequest
{
    private readonly IParkExtension land;
    private readonly Instance park = ServiceLocator.GetService<IInstanceManager>().Own;

    public BuyExtensionRequest(IParkExtension extension, ParkType parkType)
        : base(() => ValidateExtensionPrice(extension.Price, parkType)) =>
        (land, BatchCategory) = (extension, BatchType.Instant);

    public override string CommandName => "buyExtension";

    /// <summary>The price with the discount that runs for this kind of park, if any.</summary>
    public static IBasePrice? ValidateExtensionPrice(IBasePrice? price, ParkType parkType) =>
        price?.Less(ModifierProvider.Current.ParkExtension(parkType));

    /// <summary>A reward may have brought it.</summary>
    protected override bool IsStillPossible => ServiceLocator.GetService<IExtensionManager>().ExtensionAvailable($"{land.extension_id}");

    /// <summary>The cell belongs to land that the server has yet to hand over.</summary>
    public static bool IsAwaited(int x, int y) => BatchManager.LazyBatch.ExecutingBatch.Concat(BatchManager.LazyBatch.QueuedBatch)
        .OfType<BuyExtensionRequest>().Any(request => request.land.Area.Contains(Cell.GetCell(x, y)));

    protected override void ExecuteCommand()
    {
        base.ExecuteCommand();
        ServiceLocator.GetService<IStatistics>().Raise(Tallies.ExtensionBought($"{park.ParkManager.ParkTemplate.Id}"));
        var extensions = ServiceLocator.GetService<IExtensionManager>();
        extensions.ExtendPark(land.extension_id.ToString());
        extensions.ShowFireWork(land.extension_id.ToString());
    }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        base.AddTransferData(data);
        data.Add("extension_id", land.extension_id);
    }

    protected override void OnPurchasePerformed(PaymentResponse response)
    {
        // A park that the player has left meanwhile is fetched anew when he comes back.
        if (response.Result != 0 || park.ParkManager.ParkData is not { } record) return;
        if (response.Data?.SelectToken("new_debris")?.Read<List<VODebris>>() is not { } debris) return;

        var entities = debris.Select(ServiceLocator.GetService<IFactoryManager>().CreateEntity)
            .Where(static entity => entity.CurrentState != GameEntityState.Undefined).ToList();
        park.EntityManager.AddEntities(entities, SilentEntityManager.LAYER_GAME_OBJECT);
        record.Debris.AddRange(debris);
        foreach (var entity in entities) entity.GetModule<DebrisDataProvider>()!.RefreshPins();
    }
}
