/*
 * Shows the states of a chosen figure, each with its animations below it, as buttons with the
 * current ones in yellow. SceneObjectChoice holds the choice, which Show refreshes and Update
 * moves by keys. PrintScrollViewContent reads DebugInfo of the selected controller and sends a
 * press straight back to that controller.
 */
using Halvorn.Engine.Sketching;
using Halvorn.Fennic.Debug.Overlay;
using Halvorn.Fennic.Rendering.Animation;

namespace Halvorn.Fennic.Debug.Pages;

/// <summary>Lists what a figure can do, and lets it do so.</summary>
public sealed class AutoAnimationDebugMode : AbstractDebugMode
{
    private readonly SceneObjectChoice<AutoAnimationController> controllers = new();

    public override string Name => "AutoAnimation";
    public override string Description => "Allows you to play animations and set states";
    public override int Priority => 100;

    public override void Show()
    {
        base.Show();
        controllers.Refresh();
    }

    public override void Update(bool viewEnabled)
    {
        if (viewEnabled) controllers.FollowKeys();
    }

    public override void PrintStaticContent(Sketch sketch) { }

    public override void PrintScrollViewContent(Sketch sketch)
    {
        controllers.Print(sketch);
        // Until the controller is initialized, only the choice above is written, and its DebugInfo
        // is not used.
        if (controllers.Selected is not { IsInitialized: true, DebugInfo: var info } controller) return;
        foreach (var state in info.States)
        {
            if (sketch.Button(state, style: CreateFontStyle(14, bold: true, fontColor: Marked(state == info.CurrentStateName), alignment: 0)))
                controller.SetVisualState(state, static _ => { });
            // An animation is compared with the current one alone, not with its state, so one that
            // stands under two states is yellow in both.
            foreach (var animation in info.GetAnimations(state))
                if (sketch.Button(animation.Name, style: CreateFontStyle(12, fontColor: Marked(animation == info.CurrentAnimation), alignment: 0)))
                    controller.PlayAnimation(animation.Name, static _ => { });
        }
    }

    public override void DrawGizmos() => controllers.Mark(Wires);

    private static FontColor Marked(bool current) => current ? FontColor.Yellow : FontColor.Normal;
}
