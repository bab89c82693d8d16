namespace Halvorn.Fennic.Ui.ParkTexts;

/// <summary>Words that fade where they were first seen, however the player moves the camera.</summary>
public sealed class StaticTextBehavior : ScrollingTextBehavior
{
    private bool placed;

    public override void UpdatePosition(bool forceUpdate = false)
    {
        if (!placed) base.UpdatePosition(forceUpdate);
        placed = true;
    }
}
