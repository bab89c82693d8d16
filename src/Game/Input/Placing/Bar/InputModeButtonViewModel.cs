/*
 * Shows or hides a button of the placing bar by the config it is given, and passes its click and
 * its tooltip key on to that config.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Guidance.ToolTips;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Input.Placing.Bar;

/// <summary>Shows a button that a mode has brought.</summary>
public sealed class InputModeButtonViewModel : ViewModelBehavior, ITextToolTipProvider
{
    public InputModeButtonConfig? Config
    {
        get;
        set
        {
            field = value;
            Object.ActiveSelf = value is not null;
            // An icon that isn't found gives an empty name, which replaces that of the config
            // before.
            if (value is not null) (Object.Name, Object.Find<IconButton>()!.Icon) = (value.Icon, IconUtils.GetIcon(value.Icon)?.Name ?? "");
        }
    }

    public string? ToolTipTitle => null;

    public string? ToolTipText => Config?.ToolTip is { } key ? Loca.Get(key) : null;

    [Operation]
    public void OnClick() => Config?.OnClick?.Invoke();
}
