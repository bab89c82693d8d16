using Halvorn.Core.Application;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Pins;
using Halvorn.Fennic.Ui.Queue;

namespace Halvorn.Fennic.Ui.Hud;

/// <summary>The base of what lies over the park only while the player works with a tool.</summary>
public abstract class ToolPanel : ViewModelBehavior
{
    private readonly List<SceneObject> hideOnShow = [];

    public SceneObject Base = null!;

    protected bool Visible => Base.ActiveSelf;

    public virtual void ToggleVisible(bool visible)
    {
        if (visible == Visible) return;

        Base.ActiveSelf = visible;
        // They would catch the pointer before the tool does.
        PinUIRenderManager.Instance?.SetHidden(this, visible);
        FreeMoment.Instance?.SetInUse(this, visible);
        if (visible) hideOnShow.AddRange(World.FindAll<MakesWayForTools>().Select(static other => other.Object));
        foreach (var other in hideOnShow.Where(static other => other.Exists())) other.ActiveSelf = !visible;
        if (!visible) hideOnShow.Clear();
    }

    protected override void Init()
    {
        base.Init();
        ListenTo<DeInitializeApplicationMessage>(_ => ToggleVisible(false));
        Base.ActiveSelf = false;
    }
}
