using System.Globalization;

namespace Halvorn.Fennic.Server.Features.Tasks;

/// <summary>What the target of a daily task is drawn from, as in "target=6..30".</summary>
internal sealed record TargetRange(int Least, int Most)
{
    /// <returns>None if the target is fixed.</returns>
    public static TargetRange? Of(Entry condition) => condition.Text("target")?.Split("..") is [var least, var most]
        ? new(int.Parse(least, CultureInfo.InvariantCulture), int.Parse(most, CultureInfo.InvariantCulture)) : null;

    /// <param name="share">From 0 to 1.</param>
    public int At(double share) => Least + (int)Math.Round((Most - Least) * share);
}
