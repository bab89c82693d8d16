/*
 * Offers what the installed GetValidWaypoints hook returns, asked anew each time, or nothing while
 * there is no hook.
 */
using System.ComponentModel;

namespace Halvorn.Fennic.Debug.Editor;

/// <summary>Lists the waypoints.</summary>
public sealed class WaypointFieldConverter : ValueListConverter
{
    public static Func<List<string>>? GetValidWaypoints;

    protected override IEnumerable<string?> GetValues(ITypeDescriptorContext? context) => GetValidWaypoints?.Invoke() ?? [];
}
