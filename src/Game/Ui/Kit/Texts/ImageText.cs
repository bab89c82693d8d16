using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.Ui.Kit.Texts;

/// <summary>A picture and the words that belong to it.</summary>
public sealed class ImageText : Component
{
    public Text Text = null!;
    public Image Image = null!;
}
