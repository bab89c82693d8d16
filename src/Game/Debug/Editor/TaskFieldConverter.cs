/*
 * Offers what the installed GetValidTasks hook returns, asked anew each time, or nothing while
 * there is no hook.
 */
using System.ComponentModel;

namespace Halvorn.Fennic.Debug.Editor;

/// <summary>Lists the tasks.</summary>
public sealed class TaskFieldConverter : ValueListConverter
{
    public static Func<List<string>>? GetValidTasks;

    protected override IEnumerable<string?> GetValues(ITypeDescriptorContext? context) => GetValidTasks?.Invoke() ?? [];
}
