/*
 * Writes the clips of a chosen animator with their shares, read anew at each writing. The choice
 * itself lies in SceneObjectChoice: Show refreshes it, Update lets it follow the keys while the
 * panel is open, and DrawGizmos has it marked in the park.
 */
using Halvorn.Engine.Animation;
using Halvorn.Engine.Sketching;
using Halvorn.Fennic.Debug.Overlay;

namespace Halvorn.Fennic.Debug.Pages;

/// <summary>Shows which clips move a figure, and how much of each.</summary>
public sealed class AnimatorDebugMode : AbstractDebugMode
{
    private readonly SceneObjectChoice<Animator> animators = new();

    public override string Name => "Animator";
    public override string Description => "Allows you to debug animators";
    public override int Priority => 100;

    public override void Show()
    {
        base.Show();
        animators.Refresh();
    }

    public override void Update(bool viewEnabled)
    {
        if (viewEnabled) animators.FollowKeys();
    }

    public override void PrintStaticContent(Sketch sketch) { }

    public override void PrintScrollViewContent(Sketch sketch)
    {
        animators.Print(sketch);
        if (animators.Selected is not { } animator) return;
        // Only the first layer is read, so clips of other layers are missing from the list and
        // from the total.
        var playing = animator.Layers[0].Playing;
        foreach (var clip in playing) sketch.Label($"{clip.Clip.Name}: {clip.Share}", DebugView.LABEL_STYLE);
        sketch.Label($"total weight: {playing.Sum(static clip => clip.Share)}");
    }

    public override void DrawGizmos() => animators.Mark(Wires);
}
