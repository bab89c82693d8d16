namespace Halvorn.Fennic.Ui.Pins;

/// <summary>The colour in which a pin bursts.</summary>
public enum PinEffectColor
{
    Default = 0,
    Blue = 1,
    Green = 2,
    Yellow = 3,
}
