/*
 * Lets the player turn the camera with a slider that appears on ShowCameraRotationUiMessage.
 * OnShow sets the slider to the camera's angle and fills the countdown in left; OnUpdate runs it
 * down and hides SliderBase at zero.
 */
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Input;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Rendering;
using Halvorn.Fennic.Rendering.Cameras;
using Halvorn.Fennic.Ui.Kit;

namespace Halvorn.Fennic.Ui.Hud;

/// <summary>Says how far the view of the park is turned, and turns it. It goes by itself when nobody has used it for a while.</summary>
public sealed class RotateCameraSlider : ViewModelBehavior
{
    private float left;

    public Element SliderBase = null!;
    public Slider Slider = null!;

    /// <summary>Seconds.</summary>
    public float DelayForHiding { get; set; } = 5;

    private CameraComponent? Camera => World.System<RenderStage>().MainCamera?.Object.Find<CameraComponent>();

    [Operation]
    public void OnRotationChanged(float degrees)
    {
        // Rotate is given a difference: at an offset of 30, a slider value of 50 turns by 20.
        if (Camera is { } camera) camera.Rotate(degrees - camera.CameraRotationOffset, tween: false);
    }

    protected override void Init()
    {
        base.Init();
        ListenTo<ShowCameraRotationUiMessage>(_ => OnShow());
        SliderBase.Object.ActiveSelf = false;
    }

    protected override void OnUpdate(float seconds)
    {
        if (!SliderBase.Object.ActiveSelf) return;
        // The pointer over the slider refills the time, so the countdown only runs once it has
        // left.
        left = SliderBase.Holds(World.System<InputState>().Position) ? DelayForHiding : left - seconds;
        if (left <= 0) SliderBase.Object.ActiveSelf = false;
    }

    private void OnShow()
    {
        if (Camera is not { } camera) return;
        SliderBase.Object.ActiveSelf = true;
        // Brings the offset into the range from -180 to 180: 270 becomes -90, 370 becomes 10.
        Slider.Set(MathF.IEEERemainder(camera.CameraRotationOffset, 360));
        left = DelayForHiding;
    }
}
