/*
 * Offers the sorted short names, without namespace, of concrete INotification classes found in the
 * loaded assemblies.
 */
using System.ComponentModel;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Debug.Editor;

/// <summary>Lists the popups.</summary>
public sealed class PopupTypeConverter : ValueListConverter
{
    protected override IEnumerable<string?> GetValues(ITypeDescriptorContext? context) =>
        ClassesOf(typeof(INotification));
}
