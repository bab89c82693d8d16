using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Progress.Events.Hunts;

/// <summary>The same when nothing more can be collected: what is left can still be spent.</summary>
public sealed class DecoEventEndWindow : DecoEventWindow
{
    public Image? ButtonCurrencyIcon;

    protected override void Init()
    {
        base.Init();
        ButtonCurrencyIcon?.ShowIcon(Event.CurrencyIcon);
    }
}
