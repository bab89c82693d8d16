using Halvorn.Engine.Canvas;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Ui.Hud;

/// <summary>Its element is neither seen nor touched while the player is to see nothing but the park. It goes on counting.</summary>
public sealed class HideWithParkUi : ViewModelBehavior
{
    protected override void Init()
    {
        base.Init();
        var element = Object.Find<Element>()!;
        ListenTo<ChangeParkUiVisibilityMessage>(message =>
            (element.Alpha, element.BlocksPointer) = (message.Visibility ? 1 : 0, message.Visibility));
    }
}
