namespace Halvorn.Fennic.Input.Park;

/// <summary>A mode that may want to know the cell under the pointer in every frame, also without a button held or while the view moves.</summary>
public interface IPointerFollowingInputMode
{
    bool FollowsPointer { get; }
}
