using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Fennic.Ui.Kit;

namespace Halvorn.Fennic.Input.Placing.Bar;

/// <summary>Shows a button that a mode has brought.</summary>
public sealed class InputModeButtonViewModel : ViewModelBehavior
{
    public InputModeButtonConfig? Config
    {
        get;
        set
        {
            field = value;
            Object.ActiveSelf = value is not null;
            if (value is not null) Object.Find<IconButton>()!.Icon = value.Icon;
        }
    }

    [Operation]
    public void OnClick() => Config?.OnClick?.Invoke();
}
