using Halvorn.Engine.Canvas.Drawing;

namespace Halvorn.Fennic.Ui.Pins;

/// <summary>The picture that belongs to a kind of pin.</summary>
public class PinData
{
    public string PinType { get; set; } = "";
    public Sprite? BaseSprite { get; set; }
}
