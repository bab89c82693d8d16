using Halvorn.Core.Input;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Input.FrontView;

/// <summary>Lies over the front view, and has the button that leaves it.</summary>
public class FrontViewFrameWindow : BaseWindow
{
    /// <summary>However it closes, the player must not be left in the front view without a way out.</summary>
    protected override void DeInit()
    {
        base.DeInit();
        var input = Services.GetService<IInputManager>();
        if (input.GetCurrentInputMode() is FrontViewInputMode) input.StopInputMode(InputModeStop.Cancel);
    }
}
