/*
 * Resolves a typed key to its text and shows the version and size of the localization.
 */
using Halvorn.Engine.Sketching;
using Halvorn.Fennic.App;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Debug.Overlay;

namespace Halvorn.Fennic.Debug.Pages;

/// <summary>Looks up texts by their keys.</summary>
public sealed class LocaDebugMode : AbstractDebugMode
{
    private readonly EnsuredService<ILocalization> ensuredLoca = new();
    private string toFind = "", found = "";

    public override string Name => "Loca";
    public override string Description => "Localization based things";
    public override int Priority => 11;

    public override void PrintStaticContent(Sketch sketch) { }

    public override void PrintScrollViewContent(Sketch sketch)
    {
        sketch.Label($"Version:{Loca.Get("loca_version")}");
        // Ensured guards the access to Service; until it holds, the size line is left out.
        if (ensuredLoca.Ensured) sketch.Label($"Current size:{ensuredLoca.Service!.CurrentSize}");
        toFind = sketch.NamedField("Search key:", toFind, 300);
        // Looked up only on a press, so the last result stays while the key is edited.
        if (sketch.Button("Resolve")) found = Loca.Get(toFind);
        sketch.Label($"Last resolved:{found}");
    }
}
