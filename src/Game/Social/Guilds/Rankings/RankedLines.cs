using Halvorn.Engine.Canvas.Drawing;
using SkiaSharp;

namespace Halvorn.Fennic.Social.Guilds.Rankings;

/// <summary>What the lines of all rankings have in common.</summary>
public static class RankedLines
{
    private static readonly PanelStyle Odd = Of(new(248, 240, 144)), Even = Of(new(255, 255, 166));

    /// <summary>Two tones take turns, so that the eye keeps to its line.</summary>
    public static PanelStyle BackgroundOf(int rank) => rank % 2 == 1 ? Odd : Even;

    /// <summary>The first rank on the page of a rank.</summary>
    public static int PageOf(int rank, int pageSize) => (rank - 1) / pageSize * pageSize + 1;

    private static PanelStyle Of(SKColor colour) => PanelStyle.Plain(colour, Theme.Radii.Small);
}
