/*
 * Answers a click by swelling the box for a moment and then handing the click to a
 * WaitForPlayerClick, which counts it and resumes the paused timeline once there have been enough.
 */
using Halvorn.Engine.Scene;
using Halvorn.Engine.Tweening;
using Halvorn.Fennic.Input.Park;

namespace Halvorn.Fennic.Guidance.Cutscenes.Items;

/// <summary>A box in a cutscene that the player knocks on.</summary>
public class PandaBoxScript : Component, IClickableSceneObject
{
    private const float Swelling = 0.15f, SwellingTime = 0.4f;

    public WaitForPlayerClick ClickHandler { get; set; } = null!;

    public void OnClicked()
    {
        World.System<Tweens>().Start(this, SwellingTime, share => Transform.LocalScale = new(1 + Swelling * share)).Ease(Easing.Punch);
        ClickHandler.OnClick();
    }

    public void OnPointerEnter() { }

    public void OnPointerExit() { }
}
