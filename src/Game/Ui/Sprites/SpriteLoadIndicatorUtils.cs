using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Canvas.Widgets;

namespace Halvorn.Fennic.Ui.Sprites;

/// <summary>Shows icons that may not be there yet.</summary>
public static class SpriteLoadIndicatorUtils
{
    /// <summary>Shows an icon. Until it has been loaded or photographed, a sign turns in its place; without an icon the image is hidden.</summary>
    /// <param name="found">The picture, if the caller has looked it up in its own way.</param>
    public static void ShowIcon(this Image image, string? name, Sprite? found = null)
    {
        for (var i = 0; i < image.Object.Children.Count; i++) image.Object.Children[i].Find<SpriteLoadIndicator>()?.Object.Destroy();
        image.Object.ActiveSelf = found is not null || !string.IsNullOrEmpty(name);
        image.Sprite = found ?? IconUtils.GetIcon(name);
        if (image.Sprite is not null || string.IsNullOrEmpty(name) || IconUtils.GetAtlasNameForIconName(name) is null) return;
        var waiting = image.Object.Create("Loading");
        waiting.Add(new Spinner { Edges = default });
        waiting.Add(new SpriteLoadIndicator { SpriteName = name });
    }
}
