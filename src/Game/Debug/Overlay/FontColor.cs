namespace Halvorn.Fennic.Debug.Overlay;

/// <summary>The colours in which pages write.</summary>
public enum FontColor
{
    Normal,
    Black,
    Yellow,
    Red,
}
