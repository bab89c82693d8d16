using Halvorn.Engine.Canvas.Widgets;

namespace Halvorn.Fennic.Ui.Pins;

/// <summary>Says its data, or else its type.</summary>
public class TextPin : Pin
{
    public Text TextComponent = null!;

    protected override void OnUpdate(float seconds) => TextComponent.Content = Config.Data?.ToString() ?? PinType;
}
