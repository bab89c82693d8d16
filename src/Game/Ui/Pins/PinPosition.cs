namespace Halvorn.Fennic.Ui.Pins;

/// <summary>Where the pins of an entity stand.</summary>
public enum PinPosition
{
    /// <summary>Over the middle of its cells.</summary>
    Default = 0,

    /// <summary>Over its model, wherever that walks.</summary>
    Transform = 1,
}
