namespace Halvorn.Engine.Canvas;

/// <summary>Can be left by the key Escape: an open list, a window.</summary>
public interface ICancelTarget
{
    void OnCancel();
}
