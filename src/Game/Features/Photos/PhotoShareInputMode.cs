using Halvorn.Core.Cells;
using Halvorn.Core.Input;

namespace Halvorn.Fennic.Features.Photos;

/// <summary>Nothing in the park can be touched while the player looks for a view. He may still move the camera.</summary>
/// <param name="onEnd">Called however it ends.</param>
public sealed class PhotoShareInputMode(Action onEnd) : InputMode
{
    public override bool ShouldScrollAtBorder => false;

    public override void Start() { }

    public override bool IsHotZone(Cell cell) => false;

    protected override void CommitInternal() { }

    protected override void CancelInternal() { }

    protected override void CleanUp() => onEnd();
}
