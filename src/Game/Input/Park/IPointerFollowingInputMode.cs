namespace Halvorn.Fennic.Input.Park;

/// <summary>A mode that may want to know the cell under the pointer in every frame, also while no button is held.</summary>
public interface IPointerFollowingInputMode
{
    bool FollowsPointer { get; }
}
