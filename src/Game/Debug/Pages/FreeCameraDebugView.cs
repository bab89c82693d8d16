/*
 * Moves the first and last zoom rig points of the camera and publishes its zoom again after each
 * change, so that the camera follows. Show has to run first, since it finds the camera and
 * remembers both points for the reset. The pos counters only count steps for the labels.
 */
using System.Numerics;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Sketching;
using Halvorn.Fennic.Debug.Overlay;
using Halvorn.Fennic.Rendering.Cameras;

namespace Halvorn.Fennic.Debug.Pages;

/// <summary>Moves both ends of the way on which the camera comes nearer, and clears the screen for pictures of the park.</summary>
public sealed class FreeCameraDebugView : AbstractDebugMode
{
    private const float Step = 0.1f;

    private CameraComponent? camera;
    private Vector3 initPosStart, initPosEnd;
    private int pos1, pos2, pos3, pos4;

    public override string Name => "PromoCam";
    public override string Description => "";
    public override int Priority => 10;
    public override bool BlockInput => true;

    public override void Show()
    {
        base.Show();
        camera = World.Current.Find<CameraComponent>();
        // Matches from two points up. As this runs at each Show, a reset leads back to the points
        // as they were when the page was last opened.
        if (camera?.CurrentZoomRigPoints is [var start, .., var end]) (initPosStart, initPosEnd) = (start, end);
    }

    public override void PrintStaticContent(Sketch sketch) { }

    public override void PrintScrollViewContent(Sketch sketch)
    {
        var canvases = World.Current.System<CanvasStage>();
        if (sketch.Button("Toggle UI", style: DebugView.BUTTON_STYLE)) canvases.Shown = !canvases.Shown;
        // The button above works without a camera, but everything below needs one with rig points.
        if (camera is not { CurrentZoomRigPoints: { Length: > 0 } points }) return;
        if (sketch.Button("Reset Points", style: DebugView.BUTTON_STYLE))
        {
            (points[0], points[^1]) = (initPosStart, initPosEnd);
            (pos1, pos2, pos3, pos4) = (0, 0, 0, 0);
            RefreshCamera();
        }
        sketch.Label("Zoomed Out Point", DebugView.LABEL_STYLE);
        Adjust(sketch, ref points[0], ref pos1, ref pos2);
        sketch.Label("Zoomed In Point", DebugView.LABEL_STYLE);
        Adjust(sketch, ref points[^1], ref pos3, ref pos4);
    }

    private void Adjust(Sketch sketch, ref Vector3 point, ref int height, ref int depth)
    {
        if (Adjust(sketch, "Global Y: ", ref height) is not 0 and var up)
        {
            // The points are kept in the space of the rig, so the world's upward step is turned by
            // the inverse matrix. TransformNormal leaves out the translation, which must not move
            // a mere direction.
            Matrix4x4.Invert(camera!.Rig.ToWorld, out var toRig);
            point += Vector3.TransformNormal(up * Step * Vector3.UnitY, toRig);
            RefreshCamera();
        }
        if (Adjust(sketch, "Local  Z: ", ref depth) is not 0 and var along)
        {
            point.Z += along * Step;
            RefreshCamera();
        }
    }

    /// <returns>1 or -1 while one of the buttons is held.</returns>
    private static int Adjust(Sketch sketch, string name, ref int steps)
    {
        using var row = sketch.Row();
        sketch.Label($"{name}{steps}", DebugView.LABEL_STYLE);
        // Both buttons held cancel out to 0. A held button counts at each drawing, so ten drawings
        // move the point by 10 * 0.1 = 1.
        var step = (sketch.HeldButton("+", 40) ? 1 : 0) - (sketch.HeldButton("-", 40) ? 1 : 0);
        steps += step;
        return step;
    }

    /// <summary>
    /// Sends the zoom that the camera already has, without a tween. Callers must have made sure
    /// that camera is not null.
    /// </summary>
    private void RefreshCamera() => ServiceLocator.GetService<IMessageBus>().Publish(
        new ZoomCameraMessage(this, ZoomType.FIXED, camera!.Zoom, useTween: false));
}
