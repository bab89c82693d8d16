using Halvorn.Fennic.Debug.Overlay;

namespace Halvorn.Fennic.Debug.Pages;

/// <summary>The contents of the testers' panel: it leads to every other page.</summary>
public sealed class IndexDebugMode(DebugView? view) : AbstractOptionsDebugMode
{
    public override string Name => "Index";
    public override string Description => "";
    public override int Priority => -1;
    public override bool BlockInput => true;

    protected override void FillOptions(OptionsCollection options)
    {
        foreach (var mode in view?.Modes ?? [])
            if (mode != this) options.AddOption(mode.Name, () => view!.SetMode(mode));
    }
}
