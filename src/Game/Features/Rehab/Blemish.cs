using Halvorn.Engine.Rendering;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Tweening;
using Halvorn.Fennic.Features.Animals;

namespace Halvorn.Fennic.Features.Rehab;

/// <summary>A mark on a patient's coat that comes and goes by degrees, and stays when the patient gets another figure.</summary>
/// <param name="property">Of the material: 0 is none of it, 1 is all.</param>
/// <param name="shape">Sets whatever else the material needs for it.</param>
public sealed class Blemish(AnimalDataProvider animal, string property, Action<Material>? shape = null)
{
    private const float FadeTime = 0.7f;

    private Tween? fading;
    private float amount;

    public bool IsShown { get; private set; }

    /// <summary>May be said as often as one likes.</summary>
    public void Show(bool shown)
    {
        if (animal.Figure is not { } figure) return;
        var goal = shown ? 1 : 0;
        if (shown != IsShown)
        {
            IsShown = shown;
            fading?.Cancel();
            fading = figure.World.System<Tweens>().Start(figure, amount, goal, FadeTime, share => Paint(figure, share));
        }
        else if (fading is not { Done: false } && (shown || amount > 0)) Paint(figure, goal);
    }

    private void Paint(SceneObject figure, float share)
    {
        amount = share;
        Coat.Change(figure, coat =>
        {
            coat.Set(property, share);
            shape?.Invoke(coat);
        });
    }
}
