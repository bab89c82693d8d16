/*
 * Shows the waste manager's three counts, read anew on each draw, and starts a WasteTest with the
 * staff numbers typed below. As those fields come after the button, a press takes the numbers of
 * the draw before.
 */
using Halvorn.Core.Service;
using Halvorn.Engine.Sketching;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.Debug.Overlay;
using Halvorn.Fennic.Features.Waste;

namespace Halvorn.Fennic.Debug.Pages.Waste;

/// <summary>Counts the litter of the park, and tries out how much there is after a day with a staff of the tester's choice.</summary>
public sealed class WasteDebugView : AbstractDebugMode
{
    private int gardenerCount, zookeeperCount, wastemanCount;
    private Routine? test;

    public override string Name => "Waste";
    public override string Description => "see all waste infos";
    public override int Priority => 0;

    public override void PrintStaticContent(Sketch sketch) { }

    public override void PrintScrollViewContent(Sketch sketch)
    {
        var waste = ServiceLocator.GetService<IWasteManager>();
        sketch.Label(
            $"Pending Waste: {waste.PendingWaste}\nReserved Waste: {waste.ReservedWaste}\nSpawned Waste: {waste.SpawnedWaste}\n",
            DebugView.LABEL_STYLE);
        // The pattern after "is" covers both null and a finished routine, so a press counts only
        // if no test is running. Two at once would dismiss each other's staff and mix their
        // simulation logs.
        if (sketch.Button("Waste Simulation", style: DebugView.BUTTON_STYLE) && test is null or { Done: true })
            test = ServiceLocator.GetService<ICoroutineStarter>().StartCoroutine(new WasteTest(gardenerCount, zookeeperCount, wastemanCount).Run());
        sketch.Label("Test Parameters");
        gardenerCount = sketch.NumberField("GardenerCount :", gardenerCount);
        zookeeperCount = sketch.NumberField("ZookeeperCount :", zookeeperCount);
        wastemanCount = sketch.NumberField("WastemanCount :", wastemanCount);
    }
}
