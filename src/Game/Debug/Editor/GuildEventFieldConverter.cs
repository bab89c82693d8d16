/*
 * Offers what the installed GetValidGuildEvents hook returns, asked anew each time, or nothing
 * while there is no hook.
 */
using System.ComponentModel;

namespace Halvorn.Fennic.Debug.Editor;

/// <summary>Lists the events of guilds.</summary>
public sealed class GuildEventFieldConverter : ValueListConverter
{
    public static Func<List<string>>? GetValidGuildEvents;

    protected override IEnumerable<string?> GetValues(ITypeDescriptorContext? context) => GetValidGuildEvents?.Invoke() ?? [];
}
