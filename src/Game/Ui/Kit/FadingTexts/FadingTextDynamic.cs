using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Ui.Kit.FadingTexts;

/// <summary>Has an icon of its own each time.</summary>
public sealed class FadingTextDynamic : FadingText
{
    public Image IconImage = null!;

    public void ChooseIcon(string icon) => IconImage.Sprite = IconUtils.GetIcon(icon);
}
