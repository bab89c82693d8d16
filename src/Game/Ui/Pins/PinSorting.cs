namespace Halvorn.Fennic.Ui.Pins;

/// <summary>On which of the two layers a pin lies.</summary>
public enum PinSorting
{
    Normal = 0,
    High = 1,
}
