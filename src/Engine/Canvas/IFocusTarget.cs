namespace Halvorn.Engine.Canvas;

/// <summary>Can be the one that the keys speak to: by a click, by Tab and the arrows, or by code.</summary>
public interface IFocusTarget : IPointerTarget
{
    bool MayFocus => true;

    void OnFocus();
    void OnBlur();
}
