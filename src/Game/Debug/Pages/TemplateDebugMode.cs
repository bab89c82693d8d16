/*
 * Lists the factories of the park's things by class name and prints the templates of the selected
 * one as serialized text. UpdateList fills the list, SetSelected turns the templates into strings,
 * and DrawSelected prints those.
 */
using Halvorn.Core.WebServices;
using Halvorn.Engine.Sketching;
using Halvorn.Fennic.App;
using Halvorn.Fennic.Debug.Overlay;
using Halvorn.Fennic.Park.Factories;

namespace Halvorn.Fennic.Debug.Pages;

/// <summary>Prints the templates from which the things of the park are made.</summary>
public sealed class TemplateDebugMode : AbstractListableDebugMode<IFennicEntityFactory>
{
    private readonly EnsuredService<IFactoryManager> manager = new();

    /// <summary>Those of the selected factory, as they were when it was selected.</summary>
    private string[] templates = [];

    public override string Name => "Templates";
    public override string Description => "Allows you to see the current templates for VOParkObjects";
    public override int Priority => 104;

    protected override void UpdateList()
    {
        MyList.Clear();
        // While the factory manager is not available, the list stays empty and the base class is
        // not told to update.
        if (!manager.Ensured) return;
        MyList.AddRange(manager.Service!.Factories);
        base.UpdateList();
    }

    protected override bool Filter(IFennicEntityFactory item) => item.GetType().Name.Contains(FilterText, StringComparison.Ordinal);

    protected override void SetSelected(IFennicEntityFactory? item)
    {
        base.SetSelected(item);
        // Serializing happens once per selection, not at each drawing, so later changes to the
        // templates show after selecting again. With no factory selected the array is empty.
        templates = [.. item?.GetTemplates().Select(RemoteServices.Converter.SerializeObject) ?? []];
    }

    protected override string GetSelectedName() => Selected?.GetType().Name ?? "---";

    protected override void DrawSelected(Sketch sketch)
    {
        foreach (var template in templates) sketch.Label(template);
    }
}
