using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.Ui.Pins;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Agents.Visitors;

/// <summary>Shows over a visitor how he has taken something, and what.</summary>
public sealed class MoodPin : PinNoDrag
{
    public Image? Thumb, ReasonIcon;

    public override void Init()
    {
        base.Init();
        if (Config.Data is not MoodPinData mood) return;
        Thumb?.ShowIcon(mood.Increased ? "icon_mood_increase" : "icon_mood_decrease");
        ReasonIcon?.ShowIcon(mood.ReasonIcon);
    }
}
