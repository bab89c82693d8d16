/*
 * Offers what the installed GetValidEvents hook returns, asked anew each time, or nothing while
 * there is no hook.
 */
using System.ComponentModel;

namespace Halvorn.Fennic.Debug.Editor;

/// <summary>Lists the events.</summary>
public sealed class EventFieldConverter : ValueListConverter
{
    public static Func<List<string>>? GetValidEvents;

    protected override IEnumerable<string?> GetValues(ITypeDescriptorContext? context) => GetValidEvents?.Invoke() ?? [];
}
