using System.ComponentModel;

namespace Halvorn.Fennic.Debug.Editor;

/// <summary>Lists what can be bought with the currency of an event.</summary>
public sealed class EventRewardConverter : ValueListConverter
{
    public static Func<List<string>>? GetValidEventRewardIds;

    protected override IEnumerable<string?> GetValues(ITypeDescriptorContext? context) => GetValidEventRewardIds?.Invoke() ?? [];
}
