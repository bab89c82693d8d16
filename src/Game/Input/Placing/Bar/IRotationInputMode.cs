namespace Halvorn.Fennic.Input.Placing.Bar;

/// <summary>A mode in which something can be turned.</summary>
public interface IRotationInputMode
{
    bool ShowRotateButton { get; }

    /// <param name="degree">Clockwise.</param>
    /// <param name="visualize">The player sees it swing round, and why it can't stand like that.</param>
    void Rotate(float degree, bool visualize);
}
