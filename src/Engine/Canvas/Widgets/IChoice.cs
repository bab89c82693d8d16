namespace Halvorn.Engine.Canvas.Widgets;

/// <summary>Holds a value that the player can change.</summary>
public interface IChoice
{
    object Value { get; }

    /// <summary>The value is another one now.</summary>
    event Action? Changed;
}
