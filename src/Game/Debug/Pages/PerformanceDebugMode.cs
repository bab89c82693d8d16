/*
 * Collects frame and memory figures about once a second and lists them above the profiler's
 * records. Update counts frames and time whether or not the page is visible, and Measure fills the
 * memory part of stats. The profiler itself runs from Show to Hide.
 */
using Halvorn.Engine.Scene;
using Halvorn.Engine.Sketching;
using Halvorn.Fennic.Debug.Overlay;
using Halvorn.Fennic.Motion.Profiling;

namespace Halvorn.Fennic.Debug.Pages;

/// <summary>Shows frames and memory of the last second, and what the crowd takes of it.</summary>
public sealed class PerformanceDebugMode : AbstractDebugMode
{
    private const float UpdateInterval = 1;

    /// <summary>
    /// Setting a key again keeps its place, so the lines do not jump about on the page.
    /// </summary>
    private readonly OrderedDictionary<string, string> stats = [];
    private float timeStep;
    private int framesCount;
    private long lastManagedUsed;

    public override string Name => "Performance";
    public override string Description => "The Performacen view causes a managed memory allocation of approx. 6 KB per frame!";
    public override int Priority => 0;

    public override void Show()
    {
        base.Show();
        Profiler.Enabled = true;
    }

    public override void Hide()
    {
        base.Hide();
        Profiler.Enabled = false;
    }

    public override void Update(bool viewEnabled)
    {
        framesCount++;
        timeStep += World.Current.Clock.RealDelta;
        if (timeStep <= UpdateInterval) return;
        stats["FPS"] = $"{framesCount}";
        // Must come before the reset, because Measure divides by framesCount. That is at least 1
        // here, as Update has just raised it.
        Measure();
        (timeStep, framesCount) = (0, 0);
    }

    public override void PrintStaticContent(Sketch sketch) { }

    public override void PrintScrollViewContent(Sketch sketch)
    {
        if (sketch.Button("Unload unused Assets", style: DebugView.BUTTON_STYLE)) Debugging.CollectAllGarbageReturnsCollectedKb();
        foreach (var (name, value) in stats) sketch.Label($"{name}: {value}", DebugView.LABEL_STYLE);
        sketch.Space(20);
        foreach (var record in Profiler.TimeRecords)
            sketch.Label($"{record.Tag}: {record.Average / 1000:0.00} ms {record.Peak / 1000:0.00} ms");
    }

    private void Measure()
    {
        var (process, heap, used) = (Environment.WorkingSet, GC.GetGCMemoryInfo().TotalCommittedBytes, GC.GetTotalMemory(false));
        // The committed size dates from the last garbage collection while the used size is
        // current, so the difference can fall below zero and is cut off there. With 300 MB in the
        // process, 100 committed and 60 used, 40 are unused and the total is 260.
        var unused = Math.Max(0, heap - used);
        stats["Alloc Total"] = Megabytes(process - unused);
        stats["Alloc Reserved"] = Megabytes(process);
        stats["Alloc Unused"] = Megabytes(unused);
        stats["Managed Heap"] = Megabytes(heap);
        stats["Managed Used"] = Megabytes(used);
        stats["Managed Diff (sec)"] = Megabytes(used - lastManagedUsed);
        // Whole bytes per frame are worked out first: 300000 more bytes in 60 frames are 5000,
        // shown as 4.88. The figure is negative when a collection has freed more than was
        // allocated.
        stats["Managed Diff (frame)"] = $"{(used - lastManagedUsed) / framesCount / 1024.0:0.00} KB";
        lastManagedUsed = used;
    }

    private static string Megabytes(long bytes) => $"{bytes / 1048576.0:0.00} MB";
}
