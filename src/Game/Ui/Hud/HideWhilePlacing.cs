using Halvorn.Core.Input;
using Halvorn.Engine.Canvas;
using Halvorn.Fennic.Input.Placing.Bar;
using Halvorn.Fennic.Ui.Kit;

namespace Halvorn.Fennic.Ui.Hud;

/// <summary>Its element steps aside while something is placed, moved or painted: the place that is meant may lie behind it.</summary>
public sealed class HideWhilePlacing : ViewModelBehavior
{
    private IInputManager input = null!;

    protected override void Init()
    {
        base.Init();
        input = Services.GetService<IInputManager>();
        input.OnInputModeChanged += OnInputModeChanged;
    }

    protected override void DeInit()
    {
        base.DeInit();
        input.OnInputModeChanged -= OnInputModeChanged;
    }

    private void OnInputModeChanged(object? sender, EventArgs change)
    {
        var (element, placing) = (Object.Find<Element>()!, input.GetCurrentInputMode() is ICommittableInputMode);
        (element.Alpha, element.BlocksPointer) = (placing ? 0 : 1, !placing);
    }
}
