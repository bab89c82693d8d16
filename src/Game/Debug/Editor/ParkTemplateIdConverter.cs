/*
 * Offers the hook's park ids to a member marked with ParkTemplateIdFieldAttribute, after a null if
 * the mark allows it. An unmarked member gets an empty list.
 */
using System.ComponentModel;

namespace Halvorn.Fennic.Debug.Editor;

/// <summary>Lists the parks.</summary>
public sealed class ParkTemplateIdConverter : ValueListConverter
{
    public static Func<IEnumerable<string>>? GetValidValues;

    protected override IEnumerable<string?> GetValues(ITypeDescriptorContext? context) =>
        Annotations<ParkTemplateIdFieldAttribute>(context).SelectMany(static field =>
            (IEnumerable<string?>)[.. field.CanBeNull ? [null] : Array.Empty<string?>(), .. GetValidValues?.Invoke() ?? []]);
}
