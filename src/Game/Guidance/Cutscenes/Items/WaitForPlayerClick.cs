using Halvorn.Engine.Scene;
using Halvorn.Engine.Timelines;

namespace Halvorn.Fennic.Guidance.Cutscenes.Items;

/// <summary>Holds the scene until the player has clicked on something often enough.</summary>
public class WaitForPlayerClick : TimelineItem
{
    private int clicks;
    private bool triggered;

    public int RequiredClicks { get; set; } = 1;

    /// <summary>Tells the player what to do, as long as he hasn't.</summary>
    public SceneObject? Words { get; set; }

    public void OnClick()
    {
        if (!triggered || ++clicks < RequiredClicks) return;
        // A further click must not end a later pause.
        triggered = false;
        Words?.ActiveSelf = false;
        Timeline.Play();
    }

    protected override void OnBegin()
    {
        (clicks, triggered) = (0, true);
        Words?.ActiveSelf = true;
        Timeline.Pause();
    }
}
