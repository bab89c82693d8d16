using Halvorn.Core.Service;
using Halvorn.Fennic.Debug.Overlay;
using Halvorn.Fennic.Motion.Stages;

namespace Halvorn.Fennic.Debug.Pages.Crowds;

/// <summary>Makes visible in the park how its animals find their ways, and what is in them.</summary>
public sealed partial class CrowdixDebugMode : AbstractOptionsDebugMode
{
    private const string TrackerGroup = "tracker", Visualization = "viz";

    /// <summary>Names of those whose trails and paths are drawn. Without any, all are.</summary>
    private readonly List<string> shownTrackers = [];

    /// <summary>Trackers that only work when somebody asks them do so for this page too.</summary>
    private bool asksTrackers;

    private bool showNavGridCells, showNavGridGradients, showDynamicCosts, showExternalInfluences, showCharacterOrientation, showBarricades,
        showActors, showNavSeeds;

    /// <summary>The seed whose reach the cells show, as its bit; 0 for none.</summary>
    private int visualizedSeed;

    public override string Name => "CROWDIX";
    public override string Description => "Stats and Visualization";
    public override int Priority => 0;

    private static IEnumerable<Stage> Stages => ServiceLocator.GetService<IStageManager>().GetStagesOfCurrentInstance();

    /// <summary>Trackers come and go.</summary>
    public override void Update(bool viewEnabled)
    {
        base.Update(viewEnabled);
        if (Active) RebuildOptions();
    }

    protected override void FillOptions(OptionsCollection options)
    {
        options.AddOption("Toggle Async", () => asksTrackers = !asksTrackers, TrackerGroup, asksTrackers);
        options.AddGroupOption("> Tracker", null, TrackerGroup);
        options.AddGroupOption("< Back", TrackerGroup, null);
        foreach (var name in Active ? Stages.SelectMany(static stage => stage.Trackers.Keys).Distinct() : [])
            options.AddOption(name, () => ToggleTracker(name), TrackerGroup, shownTrackers.Contains(name));

        options.AddGroupOption("> Visualization", null, Visualization);
        options.AddGroupOption("< Back", Visualization, null);
        options.AddHeader("Remember to enable Gizmos!", Visualization);
        options.AddOption("Cycle NavGrid Cells", CycleNavGridCells, Visualization, showNavGridCells);
        AddSwitch("Toggle NavGrid Gradient", showNavGridGradients, on => showNavGridGradients = on);
        AddSwitch("Toggle Dynamic Cost", showDynamicCosts, on => showDynamicCosts = on);
        AddSwitch("Toggle External Influence", showExternalInfluences, on => showExternalInfluences = on);
        AddSwitch("Toggle Character Orientation", showCharacterOrientation, on => showCharacterOrientation = on);
        AddSwitch("Toggle Barricades", showBarricades, on => showBarricades = on);
        AddSwitch("Toggle Actor bounds", showActors, on => showActors = on);
        AddSwitch("Toggle NavSeeds", showNavSeeds, on => showNavSeeds = on);

        void AddSwitch(string text, bool shown, Action<bool> show) => options.AddOption(text, () => show(!shown), Visualization, shown);
    }

    private void ToggleTracker(string name)
    {
        if (!shownTrackers.Remove(name)) shownTrackers.Add(name);
    }

    /// <summary>All cells, then those that one seed after another reaches, then none.</summary>
    private void CycleNavGridCells()
    {
        var seeds = Stages.Select(static stage => stage.NavSeeds.Count).DefaultIfEmpty().Max();
        visualizedSeed = !showNavGridCells ? 0 : visualizedSeed == 0 ? 1 : visualizedSeed << 1;
        showNavGridCells = visualizedSeed < 1 << seeds;
    }
}
