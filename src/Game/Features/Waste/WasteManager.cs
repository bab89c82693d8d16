/*
 * Keeps three sums that share one unit: pending, reserved as a part of pending, and lying on the
 * paths. A loaded park sets them up, and each simulation tick lets them grow within Limit.
 * Visitors reserve a piece and later drop it or put it into a bin; both take it from pending, and
 * only a drop adds it to what lies about. After loading or time offline, SpawnRandomWaste lays out
 * the free pieces itself. HasWaste stays false until the first tick after loading.
 */
using Halvorn.Core.Application;
using Halvorn.Core.Messages;
using Halvorn.Fennic.Agents.Visitors;
using Halvorn.Fennic.App.Constants;
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.Features.Waste.Pieces;
using Halvorn.Fennic.Park.Factories;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Park.Simulation;
using Halvorn.Fennic.Progress.Unlocking;
using Halvorn.Fennic.Rules.Unlocking;
using Halvorn.Fennic.Rules.Waste;

namespace Halvorn.Fennic.Features.Waste;

/// <inheritdoc cref="IWasteManager"/>
public sealed class WasteManager(
    IMessageBus messageBus, IVisitorManager visitors, IInstanceManager instances, IFactoryManager factories, IUnlockManager unlocks)
    : InitializableService(messageBus), IWasteManager
{
    private int spawnedWaste;

    /// <summary>The park has been reckoned once since it was loaded.</summary>
    private bool intializedWaste;

    public float PendingWaste { get; private set; }
    public float ReservedWaste { get; private set; }
    public float SpawnedWaste => spawnedWaste;

    /// <summary>
    /// What no visitor has claimed: with 5 pieces pending and 2 reserved, 3 are left.
    /// </summary>
    private float Available => PendingWaste - ReservedWaste;
    private static int Limit => Litter.Limit(BaseParkManager.CurrentParkType, Const.Get(Litter.Most));

    /// <summary>
    /// Visitors get nothing before the first tick, nor when less than a whole piece is free or the
    /// paths have reached their limit.
    /// </summary>
    public bool HasWaste() => intializedWaste && Available >= Litter.Piece && spawnedWaste < Limit;

    /// <summary>
    /// Makes no test of its own; VisitorWasteModule asks HasWaste first and pairs each reservation
    /// with one FreeReservedWaste.
    /// </summary>
    public void ReserveWaste() => ReservedWaste += Litter.Piece;

    public void FreeReservedWaste() => ReservedWaste = Math.Max(0, ReservedWaste - Litter.Piece);

    public void WasteRemoved(int amount) => spawnedWaste -= amount;

    public void DropWaste(int cellX, int cellY)
    {
        var data = new VOWaste { Id = MongoId.CreateNew(), CellX = cellX, CellY = cellY };
        var look = $"waste_{BaseParkManager.CurrentParkType}".ToLowerInvariant();
        instances.Own.EntityManager.AddEntity(factories.GetFactory<WasteFactory>()!.CreateEntity(look, data));
        // Only pending is lowered here. A visitor's reservation is freed by his own WasteDropped;
        // litter from SpawnRandomWaste never had one.
        TakePending();
        spawnedWaste += Litter.Piece;
    }

    /// <summary>
    /// The piece leaves the sums altogether, as a bin's contents are counted in the bin.
    /// </summary>
    public void DroppedWasteToBin() => TakePending();

    protected override void InitializeSelf()
    {
        AddSubscribtionForCleanup(Bus.Subscribe<SimTickMessage>(tick => OnSimulationTick(tick.ParkState)));
        AddSubscribtionForCleanup(Bus.Subscribe<ParkReceivedMessage>(_ => OnParkReceived()));
        IsInitializedSelf = true;
    }

    protected override void DeInitializeSelf() => (PendingWaste, ReservedWaste, spawnedWaste, intializedWaste) = (0, 0, 0, false);

    private void TakePending() => PendingWaste = Math.Max(0, PendingWaste - Litter.Piece);

    /// <summary>The server has one sum for what is to come and what lies about.</summary>
    private void OnParkReceived()
    {
        // Without an own park and its data, the sums and the flag stay as they are.
        if (!instances.IsOwn || instances.Own.ParkManager.ParkData is not { } park) return;

        // The lying pieces are counted as entities, so they must be in the EntityManager by now.
        // If the server says 5 pieces and 2 lie about, 3 are pending. Clearing the flag makes the
        // next tick lay out litter again.
        spawnedWaste = instances.Own.EntityManager.GetEntitiesOfType(GameEntityTypeZaz.WASTE).Count() * Litter.Piece;
        (PendingWaste, intializedWaste) = (Math.Max(0, park.PendingWaste - spawnedWaste), false);
    }

    private void OnSimulationTick(ParkState state)
    {
        // After time offline the state brings the whole amount; otherwise it is worked out from
        // the rate per visitor.
        var added = state.WasOffline ? state.ParkStateData!.WasteToSpawn
            : Litter.OfMinute(state.ParkStateData!.WasteIncreasePerVisitor, visitors.CalcMaxVisitors(), state.JustEntered);
        // Growth is reckoned on pending and lying litter together, then the lying part is taken
        // off again. If Grown returns 6 pieces and 2 lie about, 4 are pending.
        PendingWaste = Math.Max(0, (float)Litter.Grown(PendingWaste + spawnedWaste, added, Limit) - spawnedWaste);
        // Comes after the growth, since SpawnRandomWaste works from the new pending sum. It runs
        // on the first tick after loading, or when time offline has added something.
        if (!intializedWaste || state.WasOffline && added > 0) SpawnRandomWaste();
        intializedWaste = true;
    }

    /// <summary>What visitors carry stays theirs to drop. Before the first visitors have come, the paths stay clean.</summary>
    private void SpawnRandomWaste()
    {
        // The cast comes before the division, so only whole pieces count and the rest stays
        // pending. With 3.7 pieces available and room for 10 this gives 3; with room for 2 it
        // gives 2.
        var pieces = (int)Math.Min(Available, Limit - spawnedWaste) / Litter.Piece;
        if (pieces <= 0 || !unlocks.IsFeatureUnlocked(UnlockableFeature.Visitors)) return;

        var candidates = WasteSpawnPoints.Among(instances.Own.PathManager.GetNavRectsInPark(strollingAreasOnly: true));
        if (candidates.Length == 0) return;

        // The number of pieces was fixed above, so it doesn't matter that each DropWaste changes
        // the sums it came from.
        foreach (var area in Dice.Shared.GetItems(candidates, pieces).Select(static rect => rect.Area))
            DropWaste(Dice.Shared.Next(area.X, area.X2), Dice.Shared.Next(area.Y, area.Y2));
    }
}
