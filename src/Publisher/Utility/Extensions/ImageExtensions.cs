using Halvorn.Engine.Canvas.Widgets;

namespace Marvet.Extensions;

/// <summary>Sizes of images that keep the form of their picture.</summary>
public static class ImageExtensions
{
    public static void ScaleRelativeToWidth(this Image image, float width) => image.Size = new(width, width / FormOf(image));
    public static void ScaleRelativeToHeight(this Image image, float height) => image.Size = new(height * FormOf(image), height);

    /// <summary>The longer side gets this size.</summary>
    public static void ScaleNative(this Image image, float maxSize)
    {
        if (FormOf(image) < 1) image.ScaleRelativeToHeight(maxSize);
        else image.ScaleRelativeToWidth(maxSize);
    }

    /// <summary>How much wider than high its picture is.</summary>
    private static float FormOf(Image image) => image.Sprite is { Size: var size } ? size.X / size.Y : 1;
}
