using Halvorn.Engine.Canvas;
using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.Guidance.ToolTips;

/// <summary>The view model of a file in the folder "tooltips". It is made for one showing.</summary>
public abstract class BaseToolTipView : Component
{
    /// <summary>The whole tooltip.</summary>
    public Element RectTransform { get; private set; } = null!;

    public abstract void SetData(IToolTipConfig config);

    public abstract IToolTipConfig GetData();

    public void HideToolTip() => ToolTipManager.Instance?.HideToolTip(this);

    protected virtual void OnAwake() { }

    protected sealed override void OnCreate()
    {
        RectTransform = Object.Find<Element>()!;
        OnAwake();
    }
}
