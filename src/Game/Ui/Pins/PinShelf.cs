using Halvorn.Engine.Canvas;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Logging;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Ui.Kit.Effects;

namespace Halvorn.Fennic.Ui.Pins;

/// <summary>Makes the views of pins, and keeps those that show nothing any more for the next thing that has something to show.</summary>
/// <param name="clicked">What each of them does when it is clicked.</param>
/// <param name="disappeared">Told when one has shrunk away.</param>
internal sealed class PinShelf(Func<Pin, bool> clicked, Action<AppearingEffects> disappeared)
{
    private readonly Dictionary<PinBaseType, Template> templates = [];
    private readonly Dictionary<PinBaseType, List<Pin>> unused = [];

    /// <param name="layer">What it is drawn on.</param>
    public Pin Take(PinBaseType type, SceneObject layer)
    {
        if (unused.GetValueOrDefault(type) is not [.., var last] ready) return Create(type, layer);
        ready.RemoveAt(ready.Count - 1);
        return last;
    }

    /// <param name="view">Is switched off, and nobody holds it.</param>
    public void PutBack(Pin view)
    {
        if (!unused.TryGetValue(view.Look, out var ready)) unused[view.Look] = ready = [];
        ready.Add(view);
    }

    public void Clear()
    {
        foreach (var view in unused.Values.SelectMany(static ready => ready)) view.Anchor.Object.Destroy();
        unused.Clear();
    }

    private Pin Create(PinBaseType type, SceneObject layer)
    {
        var root = layer.Create(type.ToString());
        root.ActiveSelf = false;
        root.Add(new Stack { Pivot = new(0.5f, 0) });
        // What somebody thinks or feels as he walks by mustn't catch the click on a pin that stays.
        if (type is PinBaseType.ThoughtBubble or PinBaseType.MoodPin) root.Index = 0;
        var anchor = root.Add(new EntityInfoComponent());
        var view = TemplateOf(type).Create(root).Find<Pin>()!;
        (view.Look, view.Anchor, view.Clicked) = (type, anchor, clicked);
        var element = view.Object.Find<Element>()!;
        (element.Free, element.Moves, element.Anchor) = (false, true, Spot.Bottom);
        if (view.Object.Find<AppearingEffects>() is { } effects)
            (effects.DestroyAfterwards, effects.DisappearedDelegate) = (false, disappeared);
        return view;
    }

    private Template TemplateOf(PinBaseType type)
    {
        if (templates.TryGetValue(type, out var known)) return known;
        var exists = Template.Exists($"pins/{type}");
        if (!exists) Log.Warning($"Nobody says what a {type} looks like.");
        return templates[type] = Template.Load($"pins/{(exists ? type : PinBaseType.StandardPin)}");
    }
}
