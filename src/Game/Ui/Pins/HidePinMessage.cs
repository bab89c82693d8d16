namespace Halvorn.Fennic.Ui.Pins;

/// <summary>The provider's pin of this type is to go.</summary>
public sealed class HidePinMessage(object sender, PinConfig config) : PinMessage(sender, config);
