using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Canvas.Widgets;
using Marvet.Services.Core;

namespace Marvet.Services.Utility;

/// <summary>Icons of services.</summary>
public static class ImageExtensions
{
    /// <summary>All icons of the game are in one place, so that the name of the icon is enough.</summary>
    public static void LoadSprite(this Image? image, IHasIcon? icon, Action<Sprite?>? callback = null)
    {
        if (image is null || string.IsNullOrEmpty(icon?.IconName)) return;
        image.Sprite = IconBook.Find(icon.IconName);
        callback?.Invoke(image.Sprite);
    }
}
