using Halvorn.Engine.Rendering;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Tweening;

namespace Halvorn.Fennic.Ui.Loading;

/// <summary>Lets the player sink towards the park through the clouds. It leaves the camera as it found it.</summary>
public sealed class CameraApproach : Component
{
    private Tween? sinking;

    /// <summary>Seconds.</summary>
    public float Length { get; set; } = Clouds.Gathering + Clouds.Parting;

    /// <summary>How much more of the park is seen at first.</summary>
    public float Widening { get; set; } = 1.25f;

    public void Play()
    {
        sinking?.Cancel(callDone: true);
        if (World.System<RenderStage>().MainCamera is not { } camera) return;
        var (usual, shown) = (camera.FieldOfView, camera.FieldOfView);
        sinking = World.System<Tweens>().Start(this, Widening, 1, Length, Widen).Ease(Easing.InOutSine).OnDone(() => Widen(1));

        void Widen(float factor)
        {
            // A window that changes its shape meanwhile has another usual view.
            if (camera.FieldOfView != shown) usual = camera.FieldOfView;
            camera.FieldOfView = shown = usual * factor;
        }
    }
}
