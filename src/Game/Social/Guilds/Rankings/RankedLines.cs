using Halvorn.Engine.Canvas.Drawing;
using SkiaSharp;

namespace Halvorn.Fennic.Social.Guilds.Rankings;

/// <summary>What the lines of all rankings have in common.</summary>
public static class RankedLines
{
    private static readonly PanelStyle Odd = Of(Theme.Colours.Honey), Even = Of(Theme.Colours.CreamDeep), Own = Of(Theme.Colours.Glow);

    /// <summary>Two tones take turns, so that the eye keeps to its line; one's own stands out.</summary>
    public static PanelStyle BackgroundOf(int rank, bool isOwn) => isOwn ? Own : rank % 2 == 1 ? Odd : Even;

    /// <summary>The first rank on the page of a rank.</summary>
    public static int PageOf(int rank, int pageSize) => (rank - 1) / pageSize * pageSize + 1;

    /// <summary>Whether a page can be shown from memory. It may have a gap, where a guild stood that was met elsewhere since.</summary>
    public static bool Holds(IEnumerable<int> ranks, int first, int pageSize) => !Enumerable.Range(first, pageSize).Except(ranks).Any();

    private static PanelStyle Of(SKColor colour) => PanelStyle.Plain(colour, Theme.Radii.Small);
}
