namespace Halvorn.Fennic.Ui.Pins;

/// <summary>A pin is to be shown.</summary>
public sealed class ShowPinMessage(object sender, PinConfig config) : PinMessage(sender, config);
