using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Input.Dragging;
using Halvorn.Fennic.Ui.Pins;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Features.Stores.Tills;

/// <summary>Coins wait below it. The player clicks it, or drags it over all others. Without a ring to fill, it is red.</summary>
public class CollectMoneyPin : ProgressPin, IDragObjectDataProvider
{
    public bool MayDrag() => true;
    public DragCursorType DragCursorType => DragCursorType.CollectMoney;
    public object DragSource => this;
    public Transform DragObjectPosition => Transform;
    public Sprite? Sprite => IconUtils.GetIcon(Takings.Icon);
    public DragDropControle DragControle() => new CollectMoneyControl();

    public override void Init()
    {
        base.Init();
        Object.Find<PinMarker>()!.Style = Config.Data is null ? Theme.Tones.Red : Theme.Tones.Green;
    }
}
