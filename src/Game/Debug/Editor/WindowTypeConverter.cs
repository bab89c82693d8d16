/*
 * Offers the sorted short names, without namespace, of concrete BaseWindow classes found in the
 * loaded assemblies.
 */
using System.ComponentModel;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Debug.Editor;

/// <summary>Lists the windows.</summary>
public sealed class WindowTypeConverter : ValueListConverter
{
    protected override IEnumerable<string?> GetValues(ITypeDescriptorContext? context) =>
        ClassesOf(typeof(BaseWindow));
}
