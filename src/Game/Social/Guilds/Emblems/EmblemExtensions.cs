using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Social.Guilds.Emblems;

/// <summary>What is asked of every emblem.</summary>
public static class EmblemExtensions
{
    /// <summary>Its pictures from the back to the front.</summary>
    public static IEnumerable<IEmblemPartInfo> Parts(this IEmblemInfo emblem) =>
        [emblem.EmblemBaseBg, emblem.EmblemBase, emblem.EmblemIcon, emblem.EmblemOverlay];

    /// <summary>The same for all that look the same.</summary>
    public static string Look(this IEmblemInfo emblem) => string.Join(' ', emblem.Parts()
        .Select(static part => $"{part.EmblemId}/{part.PrimaryColour.HexString}/{part.SecondaryColour.HexString}"));

    /// <summary>Shows a picture of emblems, which is a mask for two colours. One that doesn't exist is left out.</summary>
    public static void ShowEmblemPart(this Image image, string name) => image.ShowIcon(name, IconUtils.GetEmblemIcon(name));

    /// <summary>Gives the mask that an image shows the colours of a part.</summary>
    public static void TakeColoursOf(this Image image, IEmblemPartInfo part) =>
        (image.Colour, image.OtherColour) = (part.PrimaryColour.Color.WithAlpha(image.Colour.Alpha), part.SecondaryColour.Color);
}
