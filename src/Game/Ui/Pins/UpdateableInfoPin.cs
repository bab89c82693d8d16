using Halvorn.Engine.Canvas.Widgets;

namespace Halvorn.Fennic.Ui.Pins;

/// <summary>Says what an <see cref="IUpdateablePinInfoProvider"/> tells it, or else its type.</summary>
public class UpdateableInfoPin : Pin
{
    public Text TextComponent = null!;

    protected override void OnUpdate(float seconds) =>
        TextComponent.Content = (Config.Data as IUpdateablePinInfoProvider)?.GetInfo() ?? PinType;
}
