using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Tweening;
using Halvorn.Fennic.Input.Dragging;
using Halvorn.Fennic.Rendering.Effects;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Kit.Places;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Games.Minigames;

/// <summary>Something on the panel of a little game that the player drags into the park. While he doesn't, it wobbles now and then.</summary>
/// <param name="icon">What it looks like, on the panel and on the pointer.</param>
/// <param name="wobbleThreshold">Seconds of rest between two wobbles.</param>
public abstract class MinigameTool(string icon, float wobbleThreshold) : ViewModelBehavior, IDragObjectDataProvider
{
    private const float WobbleTime = 0.6f, WobbleAngle = 14;

    private float deltaSinceLastDrag;
    private DragDropManager? dragDropManager;

    public Image Icon = null!;

    public Sprite? Sprite => IconUtils.GetIcon(icon);
    public object DragSource => this;
    public Transform DragObjectPosition => Transform;
    public abstract DragDropControle DragControle();
    public virtual DragCursorType DragCursorType => DragCursorType.CatchAnimals;
    public bool MayDrag() => true;

    /// <summary>A hand shows that it is to be dragged.</summary>
    [Operation]
    public void OnClick() => EffectsHelper.ShowTutorialDragHand(WorldGUIUtils.Element2UIPosition(Icon));

    protected override void Init()
    {
        base.Init();
        Icon.ShowIcon(icon);
    }

    protected override void OnUpdate(float seconds)
    {
        dragDropManager ??= Services.GetService<DragDropManager>();
        if (dragDropManager.IsDragging) return;
        deltaSinceLastDrag += seconds;
        if (deltaSinceLastDrag <= wobbleThreshold) return;
        deltaSinceLastDrag = 0;
        World.System<Tweens>()
            .Start(Icon, WobbleTime, share => Icon.Transform.LocalAngles = new(0, 0, WobbleAngle * share)).Ease(Easing.Shake);
    }
}
